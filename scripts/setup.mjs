// Installs what is missing: the packages of package-lock.json and, for the tests, a browser; on
// Debian and Ubuntu also Chinese fonts.
import { execFileSync, execSync, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { delimiter, join } from 'node:path';

const run = (command, ...args) => execFileSync(command, args, { stdio: 'inherit' });

export function installPackages() {
  const lock = createHash('sha256').update(readFileSync('package-lock.json')).digest('hex');
  const mark = 'node_modules/.installed-lock';
  if (existsSync(mark) && readFileSync(mark, 'utf8') === lock) return;
  // By a shell: npm is a command file on Windows.
  execSync('npm ci', { stdio: 'inherit' });
  writeFileSync(mark, lock);
}

/** Runs a package's program through Node.js: the links in node_modules/.bin don't run on Windows. */
export function runTool(name, ...args) {
  const { bin } = JSON.parse(readFileSync(`node_modules/${name}/package.json`, 'utf8'));
  run(process.execPath, join('node_modules', name, Object.values(bin)[0]), ...args);
}

/** The port to serve on, from the setting PORT or 4173. Ends the program when it is taken. */
export function findPort() {
  const port = Number(process.env.PORT ?? 4173);
  const trial = createServer();
  return new Promise((resolve, reject) => {
    trial.listen(port, () => trial.close(() => resolve(port)));
    trial.on('error', (error) => {
      if (error.code !== 'EADDRINUSE') return reject(error);
      console.error(`Port ${port} is taken. Set PORT to another one, such as ${port + 1}.`);
      process.exit(1);
    });
  });
}

/**
 * The browser for tests and benches: the setting CHROMIUM, a Chromium on PATH, or the Chrome or Edge
 * of a Mac or Windows. Without any, Playwright takes the one that it installed itself.
 */
export function findChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  const folders = (process.env.PATH ?? '').split(delimiter);
  const places = [
    ...['chromium', 'chromium-browser', 'google-chrome'].flatMap((name) =>
      folders.map((folder) => join(folder, name)),
    ),
    '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
    '/Applications/Microsoft Edge.app/Contents/MacOS/Microsoft Edge',
    'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
    'C:\\Program Files (x86)\\Microsoft\\Edge\\Application\\msedge.exe',
  ];
  return places.find((place) => existsSync(place));
}

export function installBrowser() {
  const system = existsSync('/etc/os-release') ? readFileSync('/etc/os-release', 'utf8') : '';
  const missing = [];
  // Ubuntu has Chromium as a snap only: Playwright's own does better there.
  if (!findChromium() && /^ID=debian$/m.test(system)) missing.push('chromium');
  if (/^ID.*debian/m.test(system) && !spawnSync('fc-list', [':lang=zh']).stdout?.length)
    missing.push('fonts-noto-cjk');
  if (missing.length > 0) {
    const apt = process.getuid() === 0 ? ['apt-get'] : ['sudo', 'apt-get'];
    console.log(`Installing ${missing.join(' and ')} …`);
    run(...apt, 'update', '-qq');
    run(...apt, 'install', '-y', '-qq', ...missing);
  }
  if (!findChromium()) runTool('@playwright/test', 'install', 'chromium');
}
