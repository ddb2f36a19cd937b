import { observer } from 'mobx-react-lite';
import { plainText } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { FieldParams } from '@/model/FieldParams';
import { getRecordTitle } from '@/ui/records/getRecordTitle';
import { makeStyles } from '@/ui/theme/makeStyles';
import { LargeFont } from '@/ui/theme/typography';
import { useRecordForm } from '../form/RecordFormContext';

const useStyles = makeStyles(() => ({
  title: { marginHorizontal: 16, marginTop: 2 },
  empty: { opacity: 0.5 },
}));

/** The title as the member types it. */
export const HeaderTitle = observer(function HeaderTitle({ color }: { color: string }) {
  const styles = useStyles();
  const { t } = useTranslation();
  const title = plainText(useRecordForm().getValue(FieldParams.title));
  return (
    <LargeFont
      testID="record-title"
      accessibilityRole="header"
      numberOfLines={2}
      style={[styles.title, { color }, !title && styles.empty]}
    >
      {getRecordTitle(title, t('record.default-title'))}
    </LargeFont>
  );
});
