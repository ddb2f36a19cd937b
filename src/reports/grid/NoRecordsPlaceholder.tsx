import { View } from 'react-native';
import { GridBackground } from './GridBackground';
import { GridTitles } from './GridTitles';

/** The empty state of a report. */
export function NoRecordsPlaceholder() {
  return (
    <View testID="no-records-placeholder" style={{ flex: 1 }}>
      <GridTitles isScrollableTitles />
      <GridBackground />
    </View>
  );
}
