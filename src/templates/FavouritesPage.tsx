/*
 * Filters the loaded library down to the favourite ids, so an id without a template is simply left
 * out. The inner component suspends while the library loads, and the page frame stays around the
 * progress notice. Handing a template to the editor closes this layer.
 */
import { Suspense, use } from 'react';
import { useCloseLayer } from '../app/LayerFrame';
import { Page } from '../app/Page';
import { Progress } from '../components/Progress';
import { EmptyCard } from './EmptyCard';
import { useFavouriteIds } from './favourites';
import { loadTemplates } from './library';
import { openTemplateDetail } from './TemplateDetailSheet';
import { TemplateGrid } from './TemplateGrid';
import type { PixelTemplate } from './template';

export function FavouritesPage() {
  return (
    <Page title="我的收藏" quiet full>
      <Suspense fallback={<Progress label="正在读取" />}>
        <Favourites />
      </Suspense>
    </Page>
  );
}

function Favourites() {
  const templates = use(loadTemplates());
  const ids = useFavouriteIds();
  const favourites = templates.filter(({ id }) => ids.includes(id));
  // Called before the early return below, since hooks must run in the same order at every render.
  const close = useCloseLayer();

  const open = async (template: PixelTemplate) => {
    if (await openTemplateDetail(template)) close();
  };

  if (favourites.length > 0) return <TemplateGrid templates={favourites} onOpen={open} />;
  return (
    <EmptyCard
      icon="favorite_border"
      title="还没有收藏"
      hint={'去模板小屋挑选喜欢的图案吧～\n点击爱心即可收藏！'}
      color="rgb(var(--pink-rgb) / 8%)"
    />
  );
}
