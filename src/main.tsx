import './app/theme.css';
import { createRoot } from 'react-dom/client';
import { startErrorZone, startupErrorZone } from './app/errorZone';
import { startHistory } from './app/history';
import { pushRoute, setRouteTable } from './app/layers';
import { startPressedLook } from './app/press';
import { AppRoot } from './app/Root';
import { generateRoute } from './routes';

startErrorZone();
startPressedLook();
setRouteTable(generateRoute);
pushRoute('/');
startHistory();
createRoot(document.getElementById('app')!, {
  onCaughtError: startupErrorZone,
  onUncaughtError: startupErrorZone,
}).render(<AppRoot />);
