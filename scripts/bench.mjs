// `npm run bench`: builds the app and prints the figures that matter, a line each.
// `npm run bench editor` runs only the files whose name holds that word.
process.env.PORT ||= '4275';
await import('./serve.mjs');
const { runnerImport } = await import('vite');
const { module } = await runnerImport('./bench/main.ts', { configFile: false, logLevel: 'warn' });
await module.runBenches(process.argv[2] ?? '');
process.exit();
