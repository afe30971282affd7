import './app/theme.css';
import { createRoot } from 'react-dom/client';
import { startErrorZone, startupErrorZone } from './app/errorZone';
import { startHistory } from './app/history';
import { openPage, setRoutes } from './app/layers';
import { startPressedLook } from './app/press';
import { AppRoot } from './app/Root';
import { routes } from './routes';

startErrorZone();
startPressedLook();
setRoutes(routes);
openPage('/');
startHistory();
createRoot(document.getElementById('app')!, {
  onCaughtError: startupErrorZone,
  onUncaughtError: startupErrorZone,
}).render(<AppRoot />);
