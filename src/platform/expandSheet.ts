import { codegenNativeCommands, type HostInstance } from 'react-native';

const commands = codegenNativeCommands<{ selectDetent: (screen: HostInstance, index: number) => void }>({
  supportedCommands: ['selectDetent'],
});

/** Opens the native sheet around an element again, which was pulled down. */
export function expandSheet(element: HostInstance | null): void {
  let screen = element?.parentElement;
  while (screen && screen.tagName !== 'RN:RNSScreen') screen = screen.parentElement;
  if (screen) commands.selectDetent(screen as unknown as HostInstance, 0);
}
