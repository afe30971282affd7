/*
 * Starts loading the library as soon as the module is imported, then lets the visitor narrow it to
 * one category. The selected category goes to a grid below the tabs, which waits for the load,
 * picks its templates once and shows either cards or an empty notice. A template handed to the
 * editor from here also switches to the editor tab.
 */
import { Suspense, use, useEffect, useState } from 'react';
import { forgetFailures } from '../app/loadOnce';
import { EDITOR_TAB, selectTab } from '../app/tabs';
import { moveWithArrows } from '../components/moveWithArrows';
import { Progress } from '../components/Progress';
import { scrollSideways } from '../components/scrollSideways';
import { visibleTemplates } from './browsing';
import { EmptyCard } from './EmptyCard';
import { prepareImages } from './images';
import { loadTemplates } from './library';
import { openTemplateDetail } from './TemplateDetailSheet';
import { TemplateGrid } from './TemplateGrid';
import styles from './TemplateLibraryPage.module.css';
import { type PixelTemplate, type TemplateCategory, templateCategories } from './template';

/**
 * The tabs follow the order of the keys in templateCategories.
 */
const categories = Object.keys(templateCategories) as TemplateCategory[];

// The largest of all that loads ahead, so it begins early.
loadTemplates().catch(forgetFailures);

/**
 * Lives outside the components so that its identity stays the same, which the memo on the cards
 * depends on.
 */
async function open(template: PixelTemplate) {
  if (await openTemplateDetail(template, { tags: true })) selectTab(EDITOR_TAB);
}

/** The "模板" tab. */
export function TemplateLibraryPage() {
  const [selectedCategory, setSelectedCategory] = useState<TemplateCategory>('all');
  // A failed load is ignored here because use in CategoryGrid throws it while rendering.
  useEffect(() => {
    loadTemplates().then(prepareImages, () => {});
  }, []);
  return (
    <div className={styles.page}>
      <h1>模板小屋</h1>
      <p className="hint">精选可爱拼豆图案～</p>
      <div
        className={styles.categories}
        role="tablist"
        aria-label="分类"
        onKeyDown={moveWithArrows}
        onWheel={scrollSideways}
      >
        {categories.map((category) => (
          <button
            key={category}
            type="button"
            role="tab"
            aria-selected={category === selectedCategory}
            tabIndex={category === selectedCategory ? 0 : -1}
            onClick={({ currentTarget }) => {
              setSelectedCategory(category);
              // Centres the tab sideways; nearest keeps the page from moving vertically when the
              // tab is already in view.
              currentTarget.scrollIntoView({ block: 'nearest', inline: 'center' });
            }}
          >
            {templateCategories[category]}
          </button>
        ))}
      </div>
      <Suspense fallback={<Progress label="正在读取" />}>
        <CategoryGrid key={selectedCategory} category={selectedCategory} />
      </Suspense>
    </div>
  );
}

/**
 * The page gives it the category as key, so a new category mounts it afresh; otherwise the state
 * would keep the first category's list.
 */
function CategoryGrid({ category }: { category: TemplateCategory }) {
  const templates = use(loadTemplates());
  // Kept as state: the mixed order may not change under a finger that scrolls or taps a heart.
  const [visible] = useState(() => visibleTemplates(templates, category));
  if (visible.length > 0) return <TemplateGrid templates={visible} onOpen={open} />;
  return (
    <EmptyCard
      icon="round/search_off"
      title="暂无模板"
      hint={'这个分类还没有模板哦～\n换个分类看看吧！'}
      color="rgb(var(--blue-rgb) / 12%)"
    />
  );
}
