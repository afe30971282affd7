import './app/theme.css';
import { createRoot } from 'react-dom/client';
import { startErrorZone, startupErrorZone } from './app/errorZone';
import { startHistory } from './app/history';
import { loadTheRest } from './app/later';
import { pushRoute, setRouteTable } from './app/layers';
import { startPressedLook } from './app/press';
import { AppRoot } from './app/Root';
import { generateRoute } from './app/routes';

startErrorZone();
startPressedLook();
setRouteTable(generateRoute);
pushRoute('/');
startHistory();
createRoot(document.getElementById('app')!, {
  onCaughtError: startupErrorZone,
  onUncaughtError: startupErrorZone,
}).render(<AppRoot />);

addEventListener('load', async () => {
  await loadTheRest();
  // The copy for offline use is fetched after the app has opened, not beside it.
  if (import.meta.env.PROD) await navigator.serviceWorker?.register('/sw.js');
});
