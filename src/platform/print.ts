import { printAsync } from 'expo-print';

/** Opens the system's print dialog for an HTML document; resolves when it is closed. */
export async function print(html: string): Promise<void> {
  await printAsync({ html });
}
