import { openPreferences } from './platform/preferences';

// Imported before everything else: the store answers while the browser still reads the other scripts.
openPreferences().catch(() => {});
