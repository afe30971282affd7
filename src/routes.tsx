import { lazyPage } from './app/lazyPage';
import { ActivityAdPage } from './pages/ads/ActivityAdPage';
import { OpenScreenAdPage } from './pages/ads/OpenScreenAdPage';
import { LaunchPage } from './pages/launch/LaunchPage';
import { MainPage } from './pages/main/MainPage';

/** Every page that opens over others. What `openPage` must be given are the props of the page. */
export const routes = {
  '/': LaunchPage,
  '/ui/MainPage': MainPage,
  '/ui/ads/ActivityAdPage': ActivityAdPage,
  '/ui/ads/openscreenad/OpenScreenAdPage': OpenScreenAdPage,
  '/ui/common/SimpleWebViewPage': lazyPage(
    async () => (await import('./pages/web/SimpleWebViewPage')).SimpleWebViewPage,
  ),
  '/ui/editor/BeadStatistics': lazyPage(
    async () => (await import('./editor/BeadStatistics')).BeadStatistics,
  ),
  '/ui/editor/ExportedPicture': lazyPage(
    async () => (await import('./editor/ExportedPicture')).ExportedPicture,
  ),
  '/ui/editor/PhotoConvertPage': lazyPage(
    async () => (await import('./editor/photo/PhotoConvertPage')).PhotoConvertPage,
  ),
  '/ui/mine/AboutPage': lazyPage(async () => (await import('./pages/mine/AboutPage')).AboutPage),
  '/ui/mine/FeedbackPage': lazyPage(
    async () => (await import('./pages/mine/FeedbackPage')).FeedbackPage,
  ),
  '/ui/mine/LoginPage': lazyPage(async () => (await import('./pages/mine/LoginPage')).LoginPage),
  '/ui/mine/SettingsPage': lazyPage(
    async () => (await import('./pages/mine/SettingsPage')).SettingsPage,
  ),
  '/ui/templates/FavouritesPage': lazyPage(
    async () => (await import('./templates/FavouritesPage')).FavouritesPage,
  ),
  '/ui/works/WorksListPage': lazyPage(
    async () => (await import('./works/WorksListPage')).WorksListPage,
  ),
};

type Table = typeof routes;
declare module './app/layers' {
  interface Routes extends Table {}
}
