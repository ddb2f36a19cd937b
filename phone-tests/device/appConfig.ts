import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

const file = fileURLToPath(new URL('../../app.json', import.meta.url));

export const appConfig = JSON.parse(readFileSync(file, 'utf8')).expo;
