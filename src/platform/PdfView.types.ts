import type { StyleProp, ViewStyle } from 'react-native';

export interface PdfViewProps {
  uri: string;
  /** The document's name, as its accessibility label. */
  title: string;
  /** The file could not be loaded. */
  onError: () => void;
  style?: StyleProp<ViewStyle>;
}
