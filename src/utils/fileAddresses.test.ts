import { afterEach, expect, test } from 'vitest';
import { getFilePath, getFileStackApiKey, getProfileImageURL, provideFileAccess } from './fileAddresses';
import type { FileObject } from './FileObject';
import { Urls } from './Urls';

afterEach(() => provideFileAccess(() => ({})));

const file = { policy: 'P', signature: 'S', handle: 'H' };

test.each([
  [file, 'K/security=policy:P,signature:S/H'],
  [{ ...file, height: 20 }, 'K/resize=h:20/security=policy:P,signature:S/H'],
  [
    { ...file, width: 300, height: 300, format: 'jpg', crop: [10, 20, 100, 100] },
    'K/crop=dim:[10,20,100,100]/resize=w:300,h:300/output=format:jpg/security=policy:P,signature:S/H',
  ],
])('the address of %o', (options, path) => {
  provideFileAccess(() => ({ workspaceApiKey: 'K' }));
  expect(getFilePath(options)).toBe(Urls.MEDIA_CDN + path);
});

test('a picture is read with its own security, else with the member’s, and cropped on request only', () => {
  provideFileAccess(() => ({ workspaceApiKey: 'K', memberSecurity: { policy: 'MP', signature: 'MS' } }));
  const image = { handle: 'H', transform_options: { crop: { dim: [1, 2, 3, 4] } } } as FileObject;
  expect(getProfileImageURL(image)).toBe(
    `${Urls.MEDIA_CDN}K/resize=w:300,h:300/output=format:jpg/security=policy:MP,signature:MS/H`,
  );
  expect(getProfileImageURL({ ...image, security: { policy: 'P', signature: 'S' } }, 50, 50, true)).toBe(
    `${Urls.MEDIA_CDN}K/crop=dim:[1,2,3,4]/resize=w:50,h:50/output=format:jpg/security=policy:P,signature:S/H`,
  );
  expect(getProfileImageURL(undefined)).toBeUndefined();
});

test('a workspace without a key of its own uses that of the build', () => {
  const { globalFileStackApiKey } = getFileStackApiKey();
  provideFileAccess(() => ({ workspaceApiKey: '' }));
  expect(getFileStackApiKey().fileStackApiKey).toBe(globalFileStackApiKey);
});
