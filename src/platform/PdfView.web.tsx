import { View } from 'react-native';
import type { PdfViewProps } from './PdfView.types';

/** Browsers have a built-in PDF viewer. */
export function PdfView({ uri, title, style }: PdfViewProps) {
  return (
    <View style={style}>
      <iframe src={uri} title={title} style={{ flex: 1, width: '100%', height: '100%', border: 0 }} />
    </View>
  );
}
