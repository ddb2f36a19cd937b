import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';

const src = fileURLToPath(new URL('./src', import.meta.url));

export default defineConfig({
  resolve: {
    // Logic tests use the browser versions of platform files.
    extensions: ['.web.tsx', '.web.ts', '.tsx', '.ts', '.js', '.json'],
    alias: [
      { find: /^react-native$/, replacement: 'react-native-web' },
      { find: /^@react-navigation\/native$/, replacement: `${src}/stores/testing/navigation.ts` },
      {
        find: /^(expo-image|react-native-svg|@react-native-community\/slider)$/,
        replacement: `${src}/ui/testing/invisibleParts.ts`,
      },
      { find: /^react-native-safe-area-context$/, replacement: `${src}/ui/testing/safeArea.ts` },
      { find: /^@\//, replacement: `${src}/` },
    ],
  },
  define: { __DEV__: 'true' },
  test: {
    include: ['src/**/*.test.{ts,tsx}', '{local-platform,scripts,text-editor}/**/*.test.ts'],
    // Some tests take seconds, and much longer on a busy machine.
    testTimeout: 60_000,
    // As in the browser tests. The report then names the retry.
    retry: process.env.CI ? 1 : 0,
  },
});
