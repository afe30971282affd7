import { useRef } from 'react';
import { useLayerId } from '../../app/LayerFrame';
import { openLayers, popUntil } from '../../app/layers';
import { pushModalDialogRoute } from '../../app/modals';
import { Page } from '../../app/Page';
import { showToast } from '../../app/toast';
import { PixelButton } from '../../components/PixelButton';
import { Progress } from '../../components/Progress';
import { SectionCard } from '../../components/SectionCard';
import styles from './FeedbackPage.module.css';

const WAIT_MS = 1000;

export function FeedbackPage() {
  const id = useLayerId();
  const field = useRef<HTMLTextAreaElement>(null);

  const submitFeedback = () => {
    if (field.current?.value === '') return showToast('请填写反馈内容', true);
    let closeBox = () => {};
    pushModalDialogRoute(
      (close) => {
        closeBox = close;
        return (
          <div className={styles.waiting}>
            <Progress label="正在提交" />
          </div>
        );
      },
      { label: '正在提交' },
    );
    setTimeout(() => {
      closeBox();
      showToast('感谢你的宝贵意见，我们会认真查看~');
      // Whoever has gone on by themselves stays where they are.
      if (openLayers().some((layer) => layer.id === id)) popUntil('/ui/MainPage');
    }, WAIT_MS);
  };

  return (
    <Page title="意见反馈" quiet>
      <div className={styles.content}>
        <h2>告诉我们你的想法</h2>
        <p>每一条反馈我们都会认真查看</p>
        <SectionCard padding={0}>
          <textarea
            ref={field}
            className={styles.field}
            aria-label="反馈内容"
            placeholder="请在此输入你遇到的问题或建议..."
          />
        </SectionCard>
        <PixelButton label="提交反馈" icon="round/send" expand onTap={submitFeedback} />
      </div>
    </Page>
  );
}
