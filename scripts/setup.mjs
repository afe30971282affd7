// Installs what is missing: the packages of package-lock.json and, for the tests, a browser; on
// Debian and Ubuntu also Chinese fonts.
import { spawnSync } from 'node:child_process';
import {
  copyFileSync,
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
} from 'node:fs';
import { delimiter, join } from 'node:path';

/** Runs a program to its end, and tells whether it did its work. One that didn't has said why. */
export const run = (command, args, options) =>
  spawnSync(command, args, { stdio: 'inherit', ...options }).status === 0;

/** Runs a package's program through Node.js: the links in node_modules/.bin don't run on Windows. */
export function runTool(name, ...args) {
  const { bin } = JSON.parse(readFileSync(`node_modules/${name}/package.json`, 'utf8'));
  return run(process.execPath, [join('node_modules', name, Object.values(bin)[0]), ...args]);
}

/** Whether all packages are there, by the list that npm writes when it has installed everything. */
function hasPackages() {
  const list = 'node_modules/.package-lock.json';
  if (!existsSync(list)) return false;
  const [there, wanted] = [list, 'package-lock.json'].map(
    (path) => JSON.parse(readFileSync(path, 'utf8')).packages,
  );
  return Object.entries(wanted).every(
    ([path, { version, optional }]) => !path || optional || there[path]?.version === version,
  );
}

/**
 * Packages are installed aside and then moved to their place at once. An npm that was broken off
 * goes on for a while and clears up at its end: in the same place, it would take away what the next
 * one has installed.
 */
export function installPackages() {
  removeLeftovers();
  if (hasPackages()) return;
  const aside = `.cache/packages-${process.pid}`;
  mkdirSync(aside, { recursive: true });
  for (const name of ['package.json', 'package-lock.json', '.npmrc'])
    copyFileSync(name, join(aside, name));
  // By a shell: npm is a command file on Windows.
  const install = (cwd) => run('npm ci --include=dev', [], { cwd, shell: true }) || process.exit(1);
  install(aside);
  // Another one may have been quicker.
  if (!hasPackages()) {
    try {
      if (existsSync('node_modules')) renameSync('node_modules', join(aside, 'old'));
      renameSync(join(aside, 'node_modules'), 'node_modules');
    } catch {
      // The folder can't be moved: in a container it may be a disk of its own.
      install('.');
    }
  }
  rmSync(aside, { recursive: true });
}

/** Removes what broken-off installations have left. */
function removeLeftovers() {
  for (const name of existsSync('.cache') ? readdirSync('.cache') : []) {
    const [, pid] = /^packages-(\d+)$/.exec(name) ?? [];
    if (!pid || isRunning(pid)) continue;
    try {
      rmSync(join('.cache', name), { recursive: true });
    } catch {
      // Its npm still writes there. The next time will do.
    }
  }
}

function isRunning(pid) {
  try {
    return process.kill(pid, 0);
  } catch {
    return false;
  }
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
    const install = `apt-get install -y ${missing.join(' ')}`;
    console.log(`Installing ${missing.join(' and ')} …`);
    const sudo = process.getuid() === 0 ? '' : 'sudo -n ';
    if (!run(`${sudo}apt-get update -qq && ${sudo}${install} -qq`, [], { shell: true }))
      console.log(`That didn't work, so the tests do without. By hand: sudo ${install}`);
  }
  if (findChromium() || runTool('@playwright/test', 'install', 'chromium')) return;
  console.error('The tests need a browser: install Chromium, or name one by the setting CHROMIUM.');
  process.exit(1);
}
