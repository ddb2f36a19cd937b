/*
 * Shows a group heading on one line: the given `title`, or the translated empty-group text when it
 * is undefined or an empty string. Row and text can both shrink, so a long title is cut off.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';

const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  title: { flexShrink: 1, fontWeight: '500', color: colors.texts.inputText },
}));

/** The group title of records without a value. */
export function EmptyTitle({ title }: { title?: string }) {
  const { t } = useTranslation();
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <MediumFont numberOfLines={1} style={styles.title}>
        {title || t('record-grouping.empty-group')}
      </MediumFont>
    </View>
  );
}
