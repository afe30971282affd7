/*
 * Puts the page of saved works on a layer, its module behind a dynamic import.
 */
import { later } from '../../app/later';
import { openLayer } from '../../app/layers';

const WorksListPage = later(async () => (await import('../../works/WorksListPage')).WorksListPage);

/** Shows every saved work. */
export function openWorksList(): void {
  openLayer(() => <WorksListPage />);
}
