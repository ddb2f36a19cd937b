import type { StyleProp, ViewStyle } from 'react-native';

export interface PdfViewProps {
  uri: string;
  /** The document's name, for screen readers. */
  title: string;
  style?: StyleProp<ViewStyle>;
}
