import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { getFindTint } from '@/report-engine/HighlightWrapper';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { useStores } from '@/stores/useStores';
import { makeStyles } from '@/ui/theme/makeStyles';

interface Props {
  /** The field whose value is shown. */
  slug: string;
  recordId: string;
  children?: ReactNode;
}

/** How far the background extends beyond the value. */
const REACH = 8;

const useStyles = makeStyles((theme) => ({
  value: { marginHorizontal: -REACH, paddingHorizontal: REACH, borderRadius: 4 },
  found: { backgroundColor: getFindTint(theme) },
}));

/** Marks a value that matches the search, and ignores the highlighting rules. */
export const FindHighlightWrapper = observer(function FindHighlightWrapper({
  slug,
  recordId,
  children,
}: Props) {
  const styles = useStyles();
  const { findRecordStore, highlightedFieldsStore } = useStores();
  const { reportId } = useSolutionIdContext();
  const isFound =
    findRecordStore.getIsFindOpened(reportId) && highlightedFieldsStore.has(reportId, slug + recordId);
  return (
    <View testID={isFound ? 'find-match' : undefined} style={[styles.value, isFound && styles.found]}>
      {children}
    </View>
  );
});
