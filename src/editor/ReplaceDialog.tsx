import { pushModalDialogRoute } from '../app/modals';
import { PixelButton } from '../ui/components/PixelButton';
import styles from './ReplaceDialog.module.css';

const title = '替换当前画布？';

/** Asks before the picture gives way to something else for good. Only `true` is a yes. */
export async function confirmReplacingCanvas(text: string): Promise<boolean> {
  const answer = await pushModalDialogRoute<boolean>(
    (close) => (
      <div className={styles.box}>
        <h2>{title}</h2>
        <p>{text}</p>
        <div className={styles.choices}>
          <button type="button" className={styles.cancel} onClick={() => close(false)}>
            取消
          </button>
          <PixelButton label="继续" icon="check" onTap={() => close(true)} />
        </div>
      </div>
    ),
    { label: title },
  );
  return answer === true;
}
