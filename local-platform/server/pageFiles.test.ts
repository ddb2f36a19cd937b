/*
 * Starts a platform on a temporary folder holding one page in two versions, then asks for that
 * page with three accept-encoding headers. The two versions have different texts, so each decoded
 * body shows which file it came from.
 */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { get, type IncomingMessage } from 'node:http';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { brotliCompressSync, brotliDecompressSync, gunzipSync } from 'node:zlib';
import { expect, test } from 'vitest';
import { startPlatform } from '../startPlatform.ts';

/**
 * 2000 bytes, more than the 1400 that sendBody requires before it compresses; a short page would
 * come back without gzip.
 */
const page = 'The page. '.repeat(200);
const built = 'The page as the build has compressed it.';

test('a page is sent as the build has compressed it, or compressed as the browser accepts it', async () => {
  const pageFolder = mkdtempSync(path.join(tmpdir(), 'page-'));
  writeFileSync(path.join(pageFolder, 'index.html'), page);
  writeFileSync(path.join(pageFolder, 'index.html.br'), brotliCompressSync(built));
  const platform = await startPlatform({ port: 0, pageFolder });
  const ask = async (accepted: string) => {
    // Node's `get` leaves the body compressed, so the test sees the bytes as they were sent.
    const answer = await new Promise<IncomingMessage>((resolve) => {
      get(platform.url, { headers: { 'accept-encoding': accepted } }, resolve);
    });
    return { encoding: answer.headers['content-encoding'], body: Buffer.concat(await answer.toArray()) };
  };
  const [best, zipped, plain] = [await ask('gzip, deflate, br'), await ask('gzip;q=1'), await ask('')];
  expect([best.encoding, zipped.encoding, plain.encoding]).toEqual(['br', 'gzip', undefined]);
  expect(String(brotliDecompressSync(best.body))).toBe(built);
  expect(String(gunzipSync(zipped.body))).toBe(page);
  expect(String(plain.body)).toBe(page);
  await platform.close();
  rmSync(pageFolder, { recursive: true });
});
