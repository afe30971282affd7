import { openLayer } from '../app/layers';
import { later } from '../app/lazyPage';

const WorksListPage = later(async () => (await import('./WorksListPage')).WorksListPage);

/** Shows every saved work. */
export function openWorksList(): void {
  openLayer(() => <WorksListPage />);
}
