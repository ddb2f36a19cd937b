import { readFileSync } from 'node:fs';
import path from 'node:path';
import { gzipSync } from 'node:zlib';
import { printFigure } from './figures';

// The size of what a browser loads before the first screen is shown, without lazily loaded parts.

const folder = process.env.PAGE_FOLDER || path.resolve('dist');
const page = readFileSync(path.join(folder, 'index.html'));
const scripts = [...page.toString().matchAll(/<script src="([^"]+)"/g)].map(([, address]) =>
  readFileSync(path.join(folder, address!)),
);

const sum = (sizes: number[]) => sizes.reduce((total, size) => total + size, 0) / 1000;
const files = [page, ...scripts];
printFigure('first-load/bytes', sum(files.map((file) => file.length)), 'kB before the first screen');
printFigure('first-load/gzip', sum(files.map((file) => gzipSync(file).length)), 'kB of it, compressed');
