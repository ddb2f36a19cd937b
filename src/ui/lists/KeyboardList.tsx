import { FlatList, type FlatListProps } from 'react-native';
import { KeyboardScrollView } from '@/platform/KeyboardScrollView';

/** FlatList's `windowSize`, in list heights. The default mounts hundreds of rows. */
const MOUNTED_HEIGHTS = 5;

/** For lists of any length: mounts only the rows in sight, and keeps the fields among them above the keyboard. */
export function KeyboardList<Item>(props: FlatListProps<Item>) {
  return (
    <FlatList
      windowSize={MOUNTED_HEIGHTS}
      keyboardShouldPersistTaps="handled"
      renderScrollComponent={(scrollProps) => <KeyboardScrollView {...scrollProps} />}
      {...props}
    />
  );
}
