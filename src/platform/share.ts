import { Share } from 'react-native';

/** Opens the system's share sheet with a text. Only browsers need the notice. */
export async function share(message: string, _copiedNotice: string): Promise<void> {
  await Share.share({ message });
}
