/*
 * Edits a member's status in a sheet. StatusForm holds one draft, and the text field, the emoji
 * sheet, the end sheet and the list of presets all write to it by replacing it with a new object.
 * Nothing is sent before "Save", which checks the draft, skips one that is unchanged, and
 * otherwise trims it, counts its end anew and passes it to saveUserStatus. The same check supplies
 * the error below the field.
 */
import { useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { MemberModel } from '@/model/people/MemberModel';
import { ClearAfterInterval, type UserStatus } from '@/model/people/UserStatus';
import { Touchable } from '@/ui/buttons/Touchable';
import { useDraft } from '@/ui/hooks/useDraft';
import { useIsTablet } from '@/ui/hooks/useIsTablet';
import { useSaveAndClose } from '@/ui/hooks/useSaveAndClose';
import { ArrowRight } from '@/ui/icons/ArrowRight';
import { TextInput } from '@/ui/inputs/TextInput';
import { HeaderDivider } from '@/ui/lists/dividers';
import { customStatusList, timeInterval } from '@/ui/members/userStatuses';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { ModalWrapper } from '@/ui/sheets/ModalWrapper';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont, SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { isEqual } from '@/utils/lists';
import { trimTexts, trimTyped } from '@/utils/typedTexts';
import { ClearAfterModal } from './ClearAfterModal';
import { EmojiModal } from './EmojiModal';
import { countFromNow, onSelectTime } from './onSelectTime';
import { isStatusExpired, readStatus } from './readStatus';
import { isStatusUncertain, saveUserStatus } from './saveUserStatus';
import { SmileIcon } from './SmileIcon';

/**
 * Applies to the text field; getErrorKey does not check the length.
 */
const MAX_LENGTH = 30;
/**
 * The start of the translation keys below, so `${texts}.error` is
 * "user-profile.account-info.status.error".
 */
const texts = 'user-profile.account-info.status';

const useStyles = makeStyles(({ colors }) => ({
  content: { padding: 16 },
  emoji: { minWidth: 36, paddingRight: 4, alignItems: 'flex-start', justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56, marginVertical: 8 },
  rowTexts: { flex: 1, gap: 2 },
  text: { flexShrink: 1, color: colors.texts.inputText },
  detail: { flexShrink: 1, fontWeight: '400', color: colors.texts.mediumGray },
  preset: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48 },
}));

type Props = { member: MemberModel; visible: boolean; onClose: () => void };

/** The sheet with the status, its emoji and its end, and statuses to start from. */
export function EditUserStatusModal({ member, visible, onClose }: Props) {
  const isTablet = useIsTablet();
  // Read through the hook so that the sheet's height follows rotation; on a tablet the height is
  // fixed instead.
  const window = useWindowDimensions();
  return (
    <ModalWrapper
      testId="edit-status"
      isVisible={visible}
      onClose={onClose}
      isDefaultPaddings={false}
      isSafeTopInset
      height={isTablet ? 686 : window.height}
    >
      <StatusForm member={member} onClose={onClose} />
    </ModalWrapper>
  );
}

/**
 * Gives one error at a time, the text before the emoji: with both missing, just the text is
 * reported. Undefined means that the status can be saved.
 */
function getErrorKey({ status, emoji }: UserStatus): string | undefined {
  // Trimmed first, so a text of nothing but spaces counts as missing.
  if (!trimTyped(status)) return `${texts}.error`;
  return emoji ? undefined : `${texts}.error-emoji`;
}

/** Mounted each time that the sheet opens, so that it starts from the saved status. */
function StatusForm({ member, onClose }: Pick<Props, 'member' | 'onClose'>) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { colors, accents } = useTheme().currentTheme;
  // An expired status is read as if there were none, so the form does not offer it again. The
  // initial value is kept to tell later whether anything has changed.
  const [status, setStatus, initial] = useDraft('status', () =>
    readStatus(isStatusExpired(member) ? undefined : member.availabilityStatus),
  );
  // Holds errors back until "Save" is pressed or the field is left after a change, so a newly
  // opened form shows none. Leaving the field compares the objects and not their contents, so a
  // text that was typed and removed again counts as a change.
  const [isChecked, setIsChecked] = useState(false);
  const { saveAndClose } = useSaveAndClose(onClose);
  // One value for both sheets, so the two can never be open together; undefined closes them.
  const [openSheet, setOpenSheet] = useState<'emoji' | 'end'>();

  // Worked out on each render, so the message goes as soon as the draft is valid.
  const errorKey = isChecked ? getErrorKey(status) : undefined;
  // An interval that is not in the list is shown as "don't clear".
  const interval =
    timeInterval.find(({ value }) => value === status.selected_interval) ??
    timeInterval.find(({ value }) => value === ClearAfterInterval.dont_clear);

  const save = () => {
    // Takes effect with the next render, which then shows the error. That is why the next line
    // checks the draft itself and does not read errorKey, which may still be undefined.
    setIsChecked(true);
    // Stops before saveAndClose, so the sheet stays open with the draft.
    if (getErrorKey(status)) return;
    void saveAndClose(async () => {
      // Compares contents, so a draft changed back to its first state sends nothing. The exception
      // is a member whose status isStatusUncertain reports: there even an equal draft is sent.
      if (isEqual(status, initial) && !isStatusUncertain(member.id)) return;
      // The end was worked out when it was picked, perhaps minutes ago, so it goes through
      // countFromNow right before sending. The time zone is the member's, as for the picks
      // themselves.
      await saveUserStatus(member.id, countFromNow(trimTexts(status), member.timezone));
    });
  };

  return (
    <>
      <ModalHeader
        title={t(`${texts}.modal-title`)}
        headerColor={accents.link}
        onCancel={onClose}
        rightComponent="save"
        onClose={save}
      />
      <HeaderDivider />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <TextInput
          testID="status-input"
          accessibilityLabel={t(`${texts}.placeholder`)}
          placeholder={t(`${texts}.placeholder`)}
          maxLength={MAX_LENGTH}
          value={status.status}
          onChangeText={(text) => setStatus({ ...status, status: text })}
          onBlur={() => setIsChecked(status !== initial)}
          hasClearButton
          onClearButtonPress={() => setStatus({ ...status, status: '' })}
          isError={errorKey !== undefined}
          errorText={errorKey && t(errorKey)}
          leftComponent={
            <Touchable
              testID="status-emoji"
              accessibilityLabel={t('appearance.emoji-tab-title')}
              hitSlop={8}
              onPress={() => setOpenSheet('emoji')}
              style={styles.emoji}
            >
              {status.emoji ? (
                <MediumFont>{status.emoji}</MediumFont>
              ) : (
                <SmileIcon size={22} fill={colors.texts.mediumGray} />
              )}
            </Touchable>
          }
        />
        <Touchable testID="status-end" onPress={() => setOpenSheet('end')} style={styles.row}>
          <View style={styles.rowTexts}>
            <MediumFont style={styles.text}>{t(`${texts}.clear-after`)}</MediumFont>
            <SmallFont style={styles.detail}>{interval?.label}</SmallFont>
          </View>
          <ArrowRight />
        </Touchable>
        <HeaderDivider />
        <CustomStatusList timeZone={member.timezone} onSelected={setStatus} />
      </ScrollView>
      <EmojiModal
        open={openSheet === 'emoji'}
        onClose={() => setOpenSheet(undefined)}
        onSelectedEmoji={(emoji) => setStatus({ ...status, emoji })}
      />
      <ClearAfterModal
        open={openSheet === 'end'}
        onClose={() => setOpenSheet(undefined)}
        userStatus={status}
        onSelectedTime={setStatus}
        timeZone={member.timezone}
      />
    </>
  );
}

/**
 * The callback gets a complete status, which replaces the draft, including a text already typed.
 */
type ListProps = { timeZone?: string; onSelected: (status: UserStatus) => void };

/**
 * Lists the presets to start from. A press fills the draft but saves nothing, so the member can
 * still change each part.
 */
function CustomStatusList({ timeZone, onSelected }: ListProps) {
  const { t } = useTranslation();
  const styles = useStyles();
  // The label is a key and serves as the React key too, so it has to be unique. Its translation at
  // the moment of the press becomes the status text and does not follow a later change of
  // language. The interval is looked up in the full timeInterval list, because presets may use
  // "tomorrow", which the end sheet does not offer.
  return customStatusList.map(({ emoji, label, value }) => (
    <Touchable
      key={label}
      onPress={() =>
        onSelected({
          emoji,
          status: t(label),
          selected_interval: value,
          clear_after: { date: onSelectTime(value, timeZone), include_time: true },
        })
      }
      style={styles.preset}
    >
      <MediumFont>{emoji}</MediumFont>
      <MediumFont style={styles.text}>{t(label)}</MediumFont>
      <SmallFont style={styles.detail}>
        {`- ${timeInterval.find((interval) => interval.value === value)?.label}`}
      </SmallFont>
    </Touchable>
  ));
}
