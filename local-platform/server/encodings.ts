import type { IncomingMessage } from 'node:http';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

const toBrotli = promisify(brotliCompress);
const toGzip = promisify(gzip);

/**
 * The encodings of responses, the smallest first. On a phone's connection, sending takes much longer than compressing;
 * higher levels save little and take several times as long.
 */
const encodings = [
  {
    name: 'br',
    ending: '.br',
    compress: (content: Buffer) => toBrotli(content, { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } }),
  },
  { name: 'gzip', ending: '.gz', compress: (content: Buffer) => toGzip(content, { level: 6 }) },
];

/** The best encoding that the client accepts. Browsers take Brotli only from localhost and over HTTPS. */
export function encodingFor({ headers }: IncomingMessage) {
  const accepted = String(headers['accept-encoding'] ?? '').split(/\s*[,;]\s*/);
  return encodings.find(({ name }) => accepted.includes(name));
}
