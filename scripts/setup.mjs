// Installs what is missing: the packages of package-lock.json and, for the tests, a browser with
// Chinese fonts.
import { execFileSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:net';

const run = (command, ...args) => execFileSync(command, args, { stdio: 'inherit' });

export function installPackages() {
  const lock = createHash('sha256').update(readFileSync('package-lock.json')).digest('hex');
  const mark = 'node_modules/.installed-lock';
  if (existsSync(mark) && readFileSync(mark, 'utf8') === lock) return;
  run('npm', 'ci');
  writeFileSync(mark, lock);
}

/** The port to serve on, from the setting PORT or 4173. Ends the program when it is taken. */
export function findPort() {
  const port = Number(process.env.PORT ?? 4173);
  const trial = createServer();
  return new Promise((resolve, reject) => {
    trial.listen(port, () => trial.close(() => resolve(port)));
    trial.on('error', (error) => {
      if (error.code !== 'EADDRINUSE') return reject(error);
      console.error(`Port ${port} is taken. Choose another one: PORT=${port + 1} npm start`);
      process.exit(1);
    });
  });
}

/** The path of a Chromium, from the setting CHROMIUM or PATH. */
export function findChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  for (const name of ['chromium', 'chromium-browser', 'google-chrome']) {
    for (const folder of (process.env.PATH ?? '').split(':')) {
      if (folder && existsSync(`${folder}/${name}`)) return `${folder}/${name}`;
    }
  }
  return undefined;
}

function hasChineseFont() {
  try {
    return execFileSync('fc-list', [':lang=zh', 'family'], { encoding: 'utf8' }).trim() !== '';
  } catch {
    return false;
  }
}

export function installBrowser() {
  const missing = [];
  if (!findChromium()) missing.push('chromium');
  if (!hasChineseFont()) missing.push('fonts-noto-cjk');
  if (missing.length > 0) {
    const root = process.getuid?.() === 0 ? [] : ['sudo'];
    const [apt, ...rest] = [...root, 'apt-get'];
    console.log(`Installing ${missing.join(' and ')} …`);
    run(apt, ...rest, 'update', '-qq');
    run(apt, ...rest, 'install', '-y', '-qq', ...missing);
  }
  process.env.CHROMIUM = findChromium();
}
