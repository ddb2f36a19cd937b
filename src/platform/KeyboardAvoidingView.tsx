import type { ViewProps } from 'react-native';
import { KeyboardAvoidingView as AvoidingView } from 'react-native-keyboard-controller';

/** Ends above the keyboard: for a page whose lower edge must stay in sight. */
export function KeyboardAvoidingView(props: ViewProps) {
  return <AvoidingView automaticOffset behavior="padding" {...props} />;
}
