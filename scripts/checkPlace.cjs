// Runs before the other scripts: an old Node.js can't even read them.
const [major, minor] = process.versions.node.split('.').map(Number);
if (major < 20 || major === 21 || (major === 20 && minor < 19) || (major === 22 && minor < 12)) {
  console.error(`This needs Node.js 20.19, 22.12 or later, and found ${process.version}.`);
  process.exit(1);
}
// The build's tools take a path apart at these marks.
if (/['#?]/.test(process.cwd())) {
  console.error(`This needs a folder without ', # and ? in its path, and is in ${process.cwd()}`);
  process.exit(1);
}
