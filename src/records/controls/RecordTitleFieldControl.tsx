import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { plainText } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { FieldParams } from '@/model/fields/FieldParams';
import { GeneratedIcon } from '@/ui/records/GeneratedIcon';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { FieldWrapper } from './parts/FieldWrapper';
import { TextDisplay } from './parts/textDisplays';
import { TextFieldControl } from './TextFieldControl';

const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  mark: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: colors.container.fieldTag,
  },
}));

export function RecordTitleFieldControl(props: FieldControlProps) {
  const { t } = useTranslation();
  if (props.field.params.is_auto_generated) return <GeneratedTitle {...props} />;
  const placeholder = t('record.placeholders.record-title');
  return <TextFieldControl {...props} placeholder={placeholder} shouldIgnoreNumberOfLines />;
}

/** A title that is generated from other values. */
const GeneratedTitle = observer(function GeneratedTitle({ field }: FieldControlProps) {
  const styles = useStyles();
  const title = plainText(useRecordForm().getValue(FieldParams.title));
  return (
    <FieldWrapper field={field}>
      <View style={styles.row}>
        <View style={styles.mark}>
          <GeneratedIcon />
        </View>
        <TextDisplay value={title} numberOfLines={2} />
      </View>
    </FieldWrapper>
  );
});
