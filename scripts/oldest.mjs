// `npm run oldest`: the browser tests in Chromium 109, the oldest that the app promises to run in.
// `npm run oldest works.spec` runs only those of tests/works.spec.ts. There is such a browser for
// Linux on x64 only.
import { existsSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { brotliDecompressSync } from 'node:zlib';
import { run, runTool } from './setup.mjs';

// It comes without system libraries: the newer browser that is there by now has brought the same.
const folder = '.cache/chromium-109';
const program = resolve(folder, 'chromium');
if (!existsSync(program)) {
  const install = `npm install --no-save --prefix ${folder} @sparticuz/chromium@109.0.6`;
  if (!run(install, [], { shell: true })) process.exit(1);
  const packed = readFileSync(`${folder}/node_modules/@sparticuz/chromium/bin/chromium.br`);
  writeFileSync(`${program}.part`, brotliDecompressSync(packed), { mode: 0o755 });
  renameSync(`${program}.part`, program);
}
process.env.CHROMIUM = program;
process.exitCode = runTool('@playwright/test', 'test', ...process.argv.slice(2)) ? 0 : 1;
