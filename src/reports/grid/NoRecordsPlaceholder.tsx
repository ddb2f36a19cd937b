import { View } from 'react-native';
import { GridBackground } from './GridBackground';
import { GridTitles } from './GridTitles';

/** A report that has no record to show. */
export function NoRecordsPlaceholder() {
  return (
    <View testID="no-records-placeholder" style={{ flex: 1 }}>
      <GridTitles isScrollableTitles />
      <GridBackground />
    </View>
  );
}
