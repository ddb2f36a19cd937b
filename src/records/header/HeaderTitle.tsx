import { useTranslation } from '@/i18n/useTranslation';
import { getRecordTitle } from '@/ui/records/getRecordTitle';
import { useDialogTitleId } from '@/ui/sheets/dialogTitle';
import { makeStyles } from '@/ui/theme/makeStyles';
import { LargeFont } from '@/ui/theme/typography';

const useStyles = makeStyles(() => ({
  title: { marginHorizontal: 16, marginTop: 2 },
  empty: { opacity: 0.5 },
}));

export function HeaderTitle({ title, color }: { title: string; color: string }) {
  const styles = useStyles();
  const { t } = useTranslation();
  return (
    <LargeFont
      id={useDialogTitleId()}
      testID="record-title"
      accessibilityRole="header"
      numberOfLines={2}
      style={[styles.title, { color }, !title && styles.empty]}
    >
      {getRecordTitle(title, t('record.default-title'))}
    </LargeFont>
  );
}
