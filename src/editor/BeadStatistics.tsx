/*
 * Counts the beads of the canvas it is given and shows the total, the number of colours and the
 * size above a list with one line a colour. The figures are worked out from the `canvas` prop at
 * each render, not from the editor's state, so they belong to the picture that was handed over.
 */
import { Page } from '../app/Page';
import { Icon } from '../components/Icon';
import { SectionCard } from '../components/SectionCard';
import { palette } from '../palette/catalogue';
import styles from './BeadStatistics.module.css';
import { type BeadCanvas, countColors } from './canvas';
import { Figures } from './Figures';

/** The list of the beads that a picture takes. */
export function BeadStatistics({ canvas }: { canvas: BeadCanvas }) {
  // Empty cells are already left out by `countColors`. The sort is stable, so equal counts stay in
  // the order in which the canvas meets them: A 3, B 5, C 3 becomes B, A, C.
  const entries = [...countColors(canvas)].sort(([, a], [, b]) => b - a);
  const total = entries.reduce((sum, [, count]) => sum + count, 0);
  return (
    <Page title="材料清单" full>
      <div className={styles.summary}>
        <SectionCard color="rgb(var(--yellow-rgb) / 18%)">
          <Figures
            figures={[
              { icon: 'circle', value: total, label: '总颗粒' },
              { icon: 'color_lens', value: entries.length, label: '色号' },
              { icon: 'straighten', value: `${canvas.width}x${canvas.height}`, label: '画布' },
            ]}
          />
        </SectionCard>
      </div>
      {entries.length > 0 ? (
        // biome-ignore lint/a11y/noNoninteractiveTabindex: so that the keyboard can scroll it
        <ul tabIndex={0} className={styles.list}>
          {entries.map(([code, count]) => (
            <li key={code}>
              <span className={styles.swatch} style={{ background: colorOf(code) }} />
              <span className={styles.code}>色号 {code}</span>
              <span className={styles.count}>x {count}</span>
            </li>
          ))}
        </ul>
      ) : (
        <div className={styles.empty}>
          <Icon name="outlined/inbox" size={48} color="var(--mauve)" />
          <h2>这里还空空的呢</h2>
          <p className="hint">快去画一幅吧～</p>
        </div>
      )}
    </Page>
  );
}

function colorOf(code: string): string {
  // A code that the palette lacks still gets its line, with a grey swatch.
  const color = palette.find((each) => each.code === code);
  return color ? `rgb(${color.r} ${color.g} ${color.b})` : 'rgb(158 158 158)';
}
