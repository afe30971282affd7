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
  import('./app/scrollKeys').then(({ startScrollKeys }) => startScrollKeys());
});
