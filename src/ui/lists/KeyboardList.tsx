import { FlatList, type FlatListProps } from 'react-native';
import { KeyboardScrollView } from '@/platform/KeyboardScrollView';

/** For lists of any length: mounts only the rows in sight, and keeps the fields among them above the keyboard. */
export function KeyboardList<Item>(props: FlatListProps<Item>) {
  return (
    <FlatList
      keyboardShouldPersistTaps="handled"
      renderScrollComponent={(scrollProps) => <KeyboardScrollView {...scrollProps} />}
      {...props}
    />
  );
}
