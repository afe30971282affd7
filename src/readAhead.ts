import { openPreferences } from './platform/preferences';

// Imported before everything else: the store answers while the browser still runs the other scripts.
openPreferences().catch(() => {});
