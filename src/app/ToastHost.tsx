import { inPhrases } from '../components/phrases';
import styles from './ToastHost.module.css';
import { useToast } from './toast';

/** Lies outside every layer, since a dialog silences all that is under it for screen readers. */
export function ToastHost() {
  const toast = useToast((state) => state.toast);
  return (
    <div role="status" aria-live="polite">
      {toast && (
        <div key={toast.id} className={styles[toast.look]} data-toast>
          {inPhrases(toast.text)}
        </div>
      )}
    </div>
  );
}
