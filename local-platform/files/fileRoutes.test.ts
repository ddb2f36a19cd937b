/*
 * Tests storing, sharing and reading files through real HTTP requests to a platform started for
 * these tests. Storing gives a handle, and sharing that handle creates the reference that the
 * shared-files routes know. The tests use the same platform, member and security values, so these
 * are set up once, in this order.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startPlatform, type RunningPlatform } from '../startPlatform.ts';
import { TestMember } from '../test-controls/TestMember.ts';

let platform: RunningPlatform;
let demo: TestMember;
let security: { policy: string; signature: string };

beforeAll(async () => {
  // Port 0 lets the system pick a free port, so URLs must be built from platform.url.
  platform = await startPlatform({ port: 0 });
  demo = await TestMember.signedIn(platform);
  security = await demo.get('shared-files/store_security/');
});
afterAll(() => platform.close());

/**
 * A given query replaces the security values as a whole: { policy } alone sends no signature.
 */
const store = (body: FormData | string, query: object = security) =>
  fetch(`${platform.url}/files/api/store/s3?${new URLSearchParams({ key: 'local', ...query })}`, {
    method: 'POST',
    body,
  });
/**
 * An SVG counts as an image but can contain scripts, which makes it the telling case for the
 * headers below.
 */
function formOf(content: string | Uint8Array<ArrayBuffer>) {
  const form = new FormData();
  form.append('fileUpload', new File([content], 'plan.svg', { type: 'image/svg+xml' }));
  return form;
}

/** Stores a file and what the platform keeps of it. */
async function share(...sent: Parameters<typeof store>) {
  const { url, ...metadata } = (await (await store(...sent)).json()) as { url: string; filename: string };
  // What follows /files/ in the URL is the handle.
  const handle = url.replace(`${platform.url}/files/`, '');
  return (await demo.rest('POST', 'shared-files/bulk_create/', [{ handle, metadata }])).body[0];
}

test('a file comes back as it was sent and may run no scripts, and only with the policy and signature', async () => {
  const { policy, signature } = security;
  const value = await share(formOf('<svg onload="x"/>'));
  expect(value).toMatchObject({ file_type: 'image', metadata: { filename: 'plan.svg' } });
  // The resize step has no effect on the content. With an empty step the URL carries no security
  // at all.
  const read = (step: string) => fetch(`${platform.url}/files/local/resize=w:50,h:50/${step}${value.handle}`);
  const file = await read(`security=policy:${policy},signature:${signature}/`);
  expect(await file.text()).toBe('<svg onload="x"/>');
  expect(file.headers.get('content-security-policy')).toContain('sandbox');
  expect(file.headers.get('x-content-type-options')).toBe('nosniff');
  // Three refusals: reading without security, reading with an empty signature, and storing without
  // a signature.
  const refused = [read(''), read(`security=policy:${policy},signature:/`), store(formOf('x'), { policy })];
  expect((await Promise.all(refused)).map(({ status }) => status)).toEqual([403, 403, 403]);
});

test('a picture that is sent as a text is found by its id', async () => {
  const query = { ...security, base64decode: 'true', mimetype: 'image/png' };
  const { id } = await share(`data:image/png;base64,${btoa('picture')}`, query);
  // fetch follows the redirect of get_url, so the type and text below are those of the file
  // itself.
  const file = await fetch(`${platform.url}/api/v1/shared-files/${id}/get_url/`, {
    headers: { authorization: `Bearer ${demo.tokens.access}` },
  });
  expect([file.headers.get('content-type'), await file.text()]).toEqual(['image/png', 'picture']);
});

test('when one of several files cannot be shared, none is', async () => {
  const { url } = (await (await store(formOf('x'))).json()) as { url: string };
  const handle = url.replace(`${platform.url}/files/`, '');
  // The valid handle comes first, so its reference is created before the second one fails.
  const sent = [{ handle }, { handle: 'unknown' }];
  expect((await demo.rest('POST', 'shared-files/bulk_create/', sent)).status).toBe(400);
  // The first reference must be gone as well, although its file is still stored.
  expect((await demo.rest('GET', `shared-files/${handle}/`)).status).toBe(404);
});

test('a file of up to 12 MB can be uploaded', async () => {
  // This is 12 * 1024 * 1024 bytes, the largest size that passes; one byte more is refused.
  const limit = 12_582_912;
  const start = (size: number) =>
    fetch(`${platform.url}/files/multipart/start/`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ filename: 'film.mp4', size, ...security }),
    });
  // The start route judges the announced size, the store route the bytes it has received.
  const answers = [
    await start(limit),
    await start(limit + 1),
    await store(formOf(new Uint8Array(limit + 1))),
  ];
  expect(answers.map(({ status }) => status)).toEqual([200, 403, 403]);
});
