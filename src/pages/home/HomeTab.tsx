import { EDITOR_TAB, selectTab, TEMPLATES_TAB, TOOLBOX_TAB } from '../../app/tabs';
import { Icon, type IconName } from '../../components/Icon';
import { inPhrases } from '../../components/phrases';
import { SectionCard } from '../../components/SectionCard';
import styles from './HomeTab.module.css';
import { RecentWorks } from './RecentWorks';

/** The first tab: the way to the canvas, the latest works, and the way to the other tabs. */
export function HomeTab() {
  return (
    <div className={styles.home}>
      <header className={styles.header}>
        <span className={styles.badge}>
          <Icon name="favorite" size={26} />
        </span>
        <div>
          <h1>Marloque</h1>
          <p className="hint">{inPhrases('今天也来做点可爱的吧～')}</p>
        </div>
      </header>

      <HomeHeroCard />
      <RecentWorks />

      <div className={styles.actions}>
        <QuickActionTile
          icon="auto_fix_high"
          label="魔法转图"
          tint="var(--blue-rgb)"
          tab={EDITOR_TAB}
        />
        <QuickActionTile
          icon="dashboard"
          label="模板小屋"
          tint="var(--yellow-rgb)"
          tab={TEMPLATES_TAB}
        />
        <QuickActionTile icon="handyman" label="工具箱" tint="var(--green-rgb)" tab={TOOLBOX_TAB} />
      </div>

      <SectionCard color="rgb(var(--yellow-rgb) / 20%)" padding={14}>
        <p className={styles.tip}>
          <Icon name="outlined/lightbulb" size={20} color="var(--rose)" />
          {inPhrases('小贴士：用「魔法转图」可以把照片变成拼豆图案哦～')}
        </p>
      </SectionCard>
    </div>
  );
}

function HomeHeroCard() {
  return (
    <button type="button" className={styles.hero} onClick={() => selectTab(EDITOR_TAB)}>
      <span className={styles.heroMark}>
        <Icon name="palette" size={80} />
      </span>
      <span className={styles.heroLine}>
        <span className={styles.heroTile}>
          <Icon name="palette" size={28} />
        </span>
        <span>
          <b>开始创作</b>
          <small>{inPhrases('打开画布，画出你的拼豆世界')}</small>
        </span>
      </span>
      <span className={styles.heroPill}>
        进入画板
        <Icon name="round/arrow_forward" size={16} />
      </span>
    </button>
  );
}

interface TileProps {
  icon: IconName;
  label: string;
  tint: string;
  tab: number;
}

function QuickActionTile({ icon, label, tint, tab }: TileProps) {
  return (
    <button
      type="button"
      className={styles.action}
      style={{ '--tint': tint }}
      onClick={() => selectTab(tab)}
    >
      <Icon name={icon} size={26} />
      {label}
    </button>
  );
}
