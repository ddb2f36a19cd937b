/*
 * Creates a team in two steps that share one form. NewTeam gets the form from useTeamForm and
 * offers it through FormProvider, so the fields of the first sheet and the TeamMembersSettings
 * sheet can reach the same values. "Next" checks the form and opens the second sheet; finishing
 * there runs the creation, which either reports to the owner, leads back to the name or leaves the
 * second sheet open. The type of the team is plain text and not a field.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Controller, FormProvider } from 'react-hook-form';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { KeyboardScrollView } from '@/platform/KeyboardScrollView';
import { HorizontalColorPicker } from '@/ui/choices/HorizontalColorPicker';
import { LoadingIndicator } from '@/ui/feedback/LoadingIndicator';
import { useIsTablet } from '@/ui/hooks/useIsTablet';
import { useKeptState } from '@/ui/hooks/useKeptState';
import { Dropdown } from '@/ui/inputs/Dropdown';
import { TextInput } from '@/ui/inputs/TextInput';
import { useAutoFocus } from '@/ui/inputs/useAutoFocus';
import { HeaderDivider } from '@/ui/lists/dividers';
import { FormSheetModal } from '@/ui/sheets/FormSheetModal';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont, MediumFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { TeamMembersSettings } from './TeamMembersSettings';
import { StatusPill, TeamStatusSelect } from './TeamStatusSelect';
import { useTeamForm } from './useTeamForm';

/**
 * The list takes the height that the header leaves, and its content scrolls within it.
 */
const useStyles = makeStyles(({ colors }) => ({
  list: { flex: 1 },
  content: { padding: 16, gap: 24 },
  caption: { marginBottom: 8, textTransform: 'uppercase', color: colors.texts.mediumGray },
}));

/**
 * The owner holds the visibility. Cancelling goes through setVisible(false), but a created team is
 * reported by onCreated alone, which is why closing is left to that callback.
 */
type Props = {
  isVisible: boolean;
  setVisible: (isVisible: boolean) => void;
  /** Must close the sheet. */
  onCreated: () => void;
};

/** The sheets that make a team: first its name and look, then its members and owners. */
export function AddTeamModal({ isVisible, setVisible, onCreated }: Props) {
  // Closing gives up the form, since it is held inside the sheet. With closeOnSwipe off, a swipe
  // does not do this to a half-filled form.
  const close = () => setVisible(false);
  return (
    <FormSheetModal testID="add-team-modal" isVisible={isVisible} closeOnSwipe={false} onClose={close}>
      {/* Mounted with the sheet, so that each team starts with an empty form. */}
      <NewTeam onClose={close} onCreated={onCreated} />
    </FormSheetModal>
  );
}

/**
 * Holds the form for both steps. It stays mounted while the second sheet is open, so whoever
 * returns to the first finds the name, color and status as they were left.
 */
const NewTeam = observer(function NewTeam({
  onClose,
  onCreated,
}: {
  onClose: () => void;
  onCreated: () => void;
}) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { adaptiveSolutionColor: color } = useAdaptiveSolutionColor();
  // The name field uses validateName as its rule, check guards the way to the second sheet, and
  // create makes the team. Both check and create are awaited, and a truthy answer means that the
  // flow may go on.
  const { form, validateName, check, create } = useTeamForm();
  const nameInput = useAutoFocus(useIsTablet());
  const [areMembersVisible, setAreMembersVisible] = useKeptState('is choosing team members', () => false);
  // Plain local state, so the choice of a status starts closed whenever the form is mounted.
  const [isStatusVisible, setIsStatusVisible] = useState(false);

  // The second sheet opens only after the check has passed. Otherwise the user stays on this one,
  // where the name field shows its error.
  const goOn = async () => {
    if (await check()) setAreMembersVisible(true);
  };
  // There are three outcomes. A created team is reported to the owner; a name that is now invalid
  // hides the second sheet; after any other failure that sheet stays open, so finishing can be
  // tried again. The field state must be read after create has settled, or an error set during it
  // would be missed.
  const finish = async () => {
    if (await create()) onCreated();
    // The message about a name that was taken meanwhile is on this sheet.
    else if (form.getFieldState('name').invalid) setAreMembersVisible(false);
  };

  // The fields keep the shapes that the form holds. A color is a list whose first entry is shown,
  // and a press replaces the list with a single new entry; a status is wrapped in an object, so a
  // new one is written back as { value }. TeamMembersSettings has to stay inside FormProvider to
  // reach the form, but it sits outside LoadingIndicator.
  return (
    <FormProvider {...form}>
      <LoadingIndicator>
        <ModalHeader
          title={t('member-directory.add-team')}
          headerColor={color}
          rightComponent="next"
          onCancel={onClose}
          onClose={() => void goOn()}
        />
        <HeaderDivider />
        <KeyboardScrollView
          keyboardShouldPersistTaps="handled"
          style={styles.list}
          contentContainerStyle={styles.content}
        >
          <View>
            <ExtraSmallFont style={styles.caption}>{t('manage-teams.team-name')}</ExtraSmallFont>
            <Controller
              control={form.control}
              name="name"
              rules={{ validate: validateName }}
              render={({ field, fieldState }) => (
                <TextInput
                  testID="team-name-text-input"
                  inputRef={nameInput}
                  accessibilityLabel={t('manage-teams.team-name')}
                  value={field.value}
                  onChangeText={field.onChange}
                  onBlur={field.onBlur}
                  placeholder={t('manage-teams.write-here')}
                  isError={fieldState.invalid}
                  errorText={fieldState.error?.message}
                />
              )}
            />
          </View>
          <View>
            <ExtraSmallFont style={styles.caption}>{t('manage-teams.color')}</ExtraSmallFont>
            <Controller
              control={form.control}
              name="color"
              render={({ field }) => (
                <HorizontalColorPicker
                  activeColor={field.value[0]?.value}
                  handleColorPress={(value) => field.onChange([{ name: '', value }])}
                />
              )}
            />
          </View>
          <View>
            <ExtraSmallFont style={styles.caption}>{t('manage-teams.type')}</ExtraSmallFont>
            <MediumFont>{t('manage-teams.public')}</MediumFont>
          </View>
          <Controller
            control={form.control}
            name="status"
            render={({ field }) => (
              <View>
                <ExtraSmallFont style={styles.caption}>{t('manage-teams.status')}</ExtraSmallFont>
                <Dropdown testID="team-status" arrowColor={color} onPress={() => setIsStatusVisible(true)}>
                  <StatusPill status={field.value.value} />
                </Dropdown>
                <TeamStatusSelect
                  isVisible={isStatusVisible}
                  onClose={() => setIsStatusVisible(false)}
                  status={field.value.value}
                  onChange={(value) => field.onChange({ value })}
                />
              </View>
            )}
          />
        </KeyboardScrollView>
      </LoadingIndicator>
      <TeamMembersSettings
        isVisible={areMembersVisible}
        onClose={() => setAreMembersVisible(false)}
        onDone={() => void finish()}
      />
    </FormProvider>
  );
});
