import { Page } from '../app/Page';
import { inPhrases } from '../components/phrases';
import { SectionCard } from '../components/SectionCard';
import styles from './ExportedPicture.module.css';

/** The exported picture, to keep by a long press. Some browsers offer that only for a `data:` address. */
export function ExportedPicture({ address }: { address: string }) {
  return (
    <Page title="图片打包好啦" full>
      <div className={styles.place}>
        {/* Else a long press might begin to drag it, and offer nothing. */}
        <img src={address} alt="导出的图片" draggable={false} className={styles.picture} />
        <div className={styles.words}>
          <SectionCard padding="16px 12px">
            <p>{inPhrases('图片已交给浏览器，去相册或「下载」里看看吧')}</p>
            <p>{inPhrases('没找到？长按图片，就能保存到相册～')}</p>
          </SectionCard>
        </div>
      </div>
    </Page>
  );
}
