import { View, type ViewProps } from 'react-native';

type Props = ViewProps & { spaceBelow?: number };

/** Browsers keep the focused field in sight themselves. */
export function KeyboardAvoidingView({ spaceBelow: _spaceBelow, ...props }: Props) {
  return <View {...props} />;
}
