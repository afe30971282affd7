import { inPhrases } from '../components/phrases';
import styles from './ToastHost.module.css';
import { endToast, useToast } from './toast';

/** Lies outside every layer, since a dialog silences all that is under it for screen readers. */
export function ToastHost() {
  const toast = useToast((state) => state.toast);
  return (
    <div role="status" aria-live="polite">
      {toast && (
        // Whoever wants what lies behind it can have it at once.
        // biome-ignore lint/a11y/noStaticElementInteractions lint/a11y/useKeyWithClickEvents: it goes by itself
        <div key={toast.id} className={styles[toast.look]} onClick={endToast}>
          {inPhrases(toast.text)}
        </div>
      )}
    </div>
  );
}
