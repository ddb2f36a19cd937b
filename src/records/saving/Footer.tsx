import { observer } from 'mobx-react-lite';
import { Pressable } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Colors } from '@/model/colors/Colors';
import { FooterAction, FooterActionText, FooterContainer } from '@/ui/sheets/FooterControls';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { useRecordForm } from '../form/RecordFormContext';
import { tellErrors } from './tellErrors';

/** The half of the bar with the Save button. */
const right = { position: 'absolute', top: 0, bottom: 0, left: '50%', right: 0 } as const;

type Props = {
  isCreateRecord: boolean;
  onCancelPress: () => void;
  onSavePress: () => void;
  /** When set, the footer is visible even without changes. */
  testID?: string;
};

export const Footer = observer(function Footer({
  isCreateRecord,
  onCancelPress,
  onSavePress,
  testID,
}: Props) {
  const form = useRecordForm();
  const { t } = useTranslation();
  const { adaptiveSolutionColor: color } = useAdaptiveSolutionColor();
  const saveColor = form.isValid ? color : Colors.inactiveIconColor;
  if (!isCreateRecord && !testID && !form.hasChanges) return null;
  return (
    <FooterContainer testID={testID ?? 'record-footer'}>
      <FooterAction isCancel color={color} onPress={onCancelPress}>
        <FooterActionText color={color}>{t('common.cancel')}</FooterActionText>
      </FooterAction>
      <FooterAction
        testID="record-save-button"
        color={saveColor}
        disabled={form.isSubmitting || !form.isValid}
        onPress={onSavePress}
      >
        <FooterActionText primary color={saveColor}>
          {t('common.save')}
        </FooterActionText>
      </FooterAction>
      {/* A disabled button hears no press. */}
      {form.isValid ? null : (
        <Pressable accessible={false} tabIndex={-1} style={right} onPress={() => tellErrors(form)} />
      )}
    </FooterContainer>
  );
});
