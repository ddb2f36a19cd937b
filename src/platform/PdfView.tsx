import { StyleSheet, View } from 'react-native';
import Pdf from 'react-native-pdf';
import type { PdfViewProps } from './PdfView.types';

const styles = StyleSheet.create({
  pdf: { flex: 1, backgroundColor: 'transparent' },
  track: { width: 200, height: 4, borderRadius: 2, backgroundColor: '#FFFFFF33' },
  progress: { height: 4, borderRadius: 2, backgroundColor: '#FFFFFF' },
});

function LoadedShare({ share }: { share: number }) {
  return (
    <View role="progressbar" style={styles.track}>
      <View style={[styles.progress, { width: `${share * 100}%` }]} />
    </View>
  );
}

export function PdfView({ uri, title, onError, style }: PdfViewProps) {
  return (
    <View accessibilityLabel={title} style={style}>
      <Pdf
        source={{ uri, cache: true }}
        trustAllCerts={false}
        onError={onError}
        renderActivityIndicator={(share) => <LoadedShare share={share} />}
        style={styles.pdf}
      />
    </View>
  );
}
