import { expect, test } from 'vitest';
import { generateWebSocketURLForDynamicEnv } from './previewEnvironment';

const address = 'wss://dev.sockets.example/dev';

test.each([
  {
    baseURL: 'https://mr-42.staging.example/api/v1/',
    domain: 'staging.example',
    url: 'wss://mr-42.sockets.example/dev',
  },
  { baseURL: 'https://api.example/api/v1/', domain: 'staging.example', url: address },
  { baseURL: 'https://mr-42.staging.example/api/v1/', domain: '', url: address },
])('$baseURL with the preview domain "$domain" gives $url', ({ baseURL, domain, url }) => {
  expect(generateWebSocketURLForDynamicEnv(address, baseURL, domain)).toBe(url);
});
