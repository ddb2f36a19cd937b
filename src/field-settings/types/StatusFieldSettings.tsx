/*
 * Edits the statuses of a status field, on the page and in a sheet for marking which of them count
 * as complete. One setting holds the list, and both views get the same value, error and setter, so
 * a change in one shows in the other. The page owns whether the sheet is open; the sheet has no
 * draft and so nothing to hand back on closing.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Colors } from '@/model/colors/Colors';
import { hasLabel } from '@/model/fields/newChoice';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/buttons/Touchable';
import { useIsTablet } from '@/ui/hooks/useIsTablet';
import { ThinDivider } from '@/ui/lists/dividers';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { ModalWrapper } from '@/ui/sheets/ModalWrapper';
import { makeStyles } from '@/ui/theme/makeStyles';
import { readableColor } from '@/ui/theme/readableColor';
import { MediumFont, SmallFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { DisplayFormatBox } from '../controls/DisplayFormatBox';
import { Label } from '../controls/SettingTexts';
import { SwitchSetting } from '../controls/SwitchSetting';
import { useSetting } from '../controls/useSetting';
import { useFieldHook } from '../useFieldHook';
import { StatusList, type StatusListProps } from './StatusList';

/**
 * Height of the sheet on phones as a share of the window: a window 800 high gives a sheet of 744.
 * Tablets use the fixed height below instead.
 */
const SHARE_OF_WINDOW = 0.93;
const TABLET_HEIGHT = 686;

const useStyles = makeStyles(({ colors }) => ({
  box: { justifyContent: 'center' },
  sample: {
    minHeight: 32,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 4,
    backgroundColor: Colors.bGreen,
  },
  sampleText: { fontWeight: '500', color: colors.main.light },
  title: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 8 },
  counter: { fontWeight: '500', color: colors.texts.labelGray },
  managed: { flex: 1, paddingHorizontal: 12 },
  help: {
    gap: 4,
    marginTop: 8,
    marginBottom: 40,
    padding: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.border.alto,
  },
  helpTitle: { fontWeight: '500', color: colors.texts.regular },
  helpText: { color: colors.texts.mediumGray },
}));

export const StatusFieldSettings = observer(function StatusFieldSettings() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { adaptiveSolutionColor, theme } = useAdaptiveSolutionColor();
  const { fieldsRegistry } = useStores().fieldsRegistryStore;
  // The default statuses come from the registry entry for this field's type. Without such an entry
  // the default is an empty list, which the check below rejects until a status is added.
  const standard = fieldsRegistry[useFieldHook().fieldType.name]?.params?.choices ?? [];
  // The length has to be tested as well, since every is true for an empty list. An empty list and
  // a status without a label give the same message.
  const [choices, setChoices, error] = useSetting(
    'choices',
    standard,
    (list) =>
      (list.length > 0 && list.every(hasLabel)) ||
      t('validation-errors.required-field', { $fieldName: t('field-types.status.label') }),
  );
  // Concerns the sheet alone. The statuses are kept in the setting, so closing the sheet loses
  // none of the changes.
  const [isManaging, setIsManaging] = useState(false);
  return (
    <>
      <StatusList
        choices={choices}
        error={error}
        setChoices={setChoices}
        header={
          <>
            <DisplayFormatBox style={styles.box}>
              <View style={styles.sample}>
                <SmallFont style={styles.sampleText}>
                  {t('field-types.status.settings.display-format')}
                </SmallFont>
              </View>
            </DisplayFormatBox>
            <View style={styles.title}>
              <Counter count={choices.length} />
              <Touchable testID="status-edit-button" hitSlop={12} onPress={() => setIsManaging(true)}>
                <SmallFont style={{ color: readableColor(adaptiveSolutionColor, theme) }}>
                  {t('field-types.status.settings.edit')}
                </SmallFont>
              </Touchable>
            </View>
          </>
        }
        footer={
          <>
            <Label>{t('field-types.status.settings.options')}</Label>
            <SwitchSetting name="required" label={t('field-types.status.settings.required')} />
          </>
        }
      />
      <ManageListModal
        isVisible={isManaging}
        onClose={() => setIsManaging(false)}
        choices={choices}
        error={error}
        setChoices={setChoices}
      />
    </>
  );
});

/**
 * Shared by the page and the sheet. The count goes into the translation as a parameter, so the
 * wording around the number is left to each language.
 */
function Counter({ count }: { count: number }) {
  const styles = useStyles();
  const { t } = useTranslation();
  return (
    <SmallFont style={styles.counter}>{t('field-types.status.settings.status-counter', { count })}</SmallFont>
  );
}

/**
 * Just the props that both views share. The sheet sets isMarking and the header of its StatusList
 * itself, so these are left out, and the rest can be spread into the list unchanged.
 */
type ManageListModalProps = Pick<StatusListProps, 'choices' | 'error' | 'setChoices'> & {
  isVisible: boolean;
  onClose: () => void;
};

/** Marks the statuses that count as complete. Changes apply at once, however the sheet is closed. */
function ManageListModal({ isVisible, onClose, ...list }: ManageListModalProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  // The hook follows the window, so the sheet gets a new height when the device is rotated or the
  // window is resized.
  const { height } = useWindowDimensions();
  const isTablet = useIsTablet();
  // The save button runs the same onClose as any other way of closing, because the changes are
  // already in the setting by then. The default paddings are off so that the header and divider
  // can reach the edges; the list brings its own horizontal padding of 12.
  return (
    <ModalWrapper
      testId="manage-statuses"
      isVisible={isVisible}
      onClose={onClose}
      isDefaultPaddings={false}
      borderRadius={16}
      height={isTablet ? TABLET_HEIGHT : height * SHARE_OF_WINDOW}
    >
      <ModalHeader
        hasTopBar
        title={t('field-types.status.settings.manage-list.title')}
        leftComponent="title"
        rightComponent="save"
        rightComponentAction={onClose}
      />
      <ThinDivider />
      <View style={styles.managed}>
        <StatusList
          {...list}
          isMarking
          header={
            <>
              <Counter count={list.choices.length} />
              <View style={styles.help}>
                <MediumFont style={styles.helpTitle}>
                  {t('field-types.status.settings.manage-list.help-title')}
                </MediumFont>
                <SmallFont style={styles.helpText}>
                  {t('field-types.status.settings.manage-list.help-description')}
                </SmallFont>
              </View>
            </>
          }
        />
      </View>
    </ModalWrapper>
  );
}
