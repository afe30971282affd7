import './readAhead';
import './app/theme.css';
import { createRoot } from 'react-dom/client';
import { startErrorZone, startupErrorZone } from './app/errorZone';
import { startHistory } from './app/history';
import { openPage, setRoutes } from './app/layers';
import { startPressedLook } from './app/press';
import { AppRoot } from './app/Root';
import { guardTaps } from './app/taps';
import { firstPage } from './pages/launch/LaunchPage';
import { canReload } from './platform/restart';
import { routes } from './routes';
import { initAppConfig } from './services/start';

startErrorZone();
guardTaps();
startPressedLook();
setRoutes(routes);
const root = createRoot(document.getElementById('app')!, {
  onCaughtError: startupErrorZone,
  onUncaughtError: startupErrorZone,
});
// Meanwhile the page shows the opening picture by itself.
initAppConfig().then(() => {
  openPage(firstPage());
  startHistory();
  root.render(<AppRoot />);
  import('./app/keys').then(({ startKeys }) => startKeys());
});
addEventListener('pageshow', ({ persisted }) => {
  // Brought back from the browser's own cache, the app has missed what other tabs have changed, and
  // may have lost its locks to them.
  if (persisted && canReload()) location.reload();
});
