import { readFileSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import ts from 'typescript';
import { filesBelow, root } from './setup.mjs';

/**
 * Holds what a file's path says: whatever lies in a folder named `spare` waits for a screen that shows it, everything
 * else runs, and no picture is missing or taken from another room.
 */
const ENDINGS = ['', '.ts', '.tsx'].flatMap((end) =>
  ['', '.web', '.ios', '.android'].map((platform) => platform + end),
);
const files = new Set(filesBelow(join(root, 'src')).map((path) => path.slice(root.length + 1)));
/** The twins are only compared there, never run. */
const NO_CODE = /(\.test|\.d|platform\/twins)\.tsx?$|^src\/graphql\/schemas\//;
const code = [...files].filter((file) => /\.tsx?$/.test(file) && !NO_CODE.test(file));
const isPicture = (file) => /\.(png|gif)$/.test(file);

/** The files that a file imports or requires: of platform twins, each. */
const imports = new Map(
  code.map((file) => {
    const { importedFiles } = ts.preProcessFile(readFileSync(join(root, file), 'utf8'), true, true);
    return [file, importedFiles.flatMap(({ fileName }) => found(file, fileName))];
  }),
);

function found(from, name) {
  if (!/^(@\/|\.)/.test(name)) return [];
  const path = name.startsWith('@/') ? join('src', name.slice(2)) : join(dirname(from), name);
  // A picture that isn't there is told below; the type check doesn't see it.
  if (isPicture(path)) return [path];
  return [path, join(path, 'index')]
    .flatMap((base) => ENDINGS.map((end) => base + end))
    .filter((each) => files.has(each));
}

const isSpare = (file) => file.includes('/spare/');
const isRoutes = (file) => file.endsWith('/routes.tsx');

/** The app begins in its index; the toolkit's parts are put in the browser by `metro.config.js`. */
const running = new Set(code.filter((file) => /^src\/(index\.ts$|platform\/toolkit\/)/.test(file)));
for (const file of running) {
  for (const imported of imports.get(file) ?? []) if (!isSpare(imported)) running.add(imported);
}

/** Phones and browsers show some pictures before the app runs: its icons, which both flavors have. */
const config = readFileSync(join(root, 'app.config.ts'), 'utf8');
const pictures = [...files].filter((file) => isPicture(file) && !config.includes(basename(file).replace('rider-', '')));

const room = (file) => file.match(/^src\/(account|superapp|ride|delivery|Zarvik\w+)\//)?.[1];
const complaints = [...code, ...pictures].flatMap((file) => [
  ...(running.has(file) || isSpare(file) ? [] : [`${file}: nothing leads to it. Remove it, or move it to "spare".`]),
  ...(imports.get(file) ?? []).flatMap((imported) => {
    if (!files.has(imported)) return [`${file}: there is no ${imported}.`];
    if (running.has(file) && isSpare(imported) && !isRoutes(file)) return [`${imported}: runs, since ${file} uses it.`];
    if (isPicture(imported) && room(imported) && room(imported) !== room(file))
      return [`${file}: ${imported} belongs to another room. What two rooms show lies in src/assets.`];
    return [];
  }),
]);
for (const complaint of complaints) console.error(complaint);
process.exit(complaints.length > 0 ? 1 : 0);
