/*
 * Shows how a member can be reached: phones, first e-mail address, office address with a map, and
 * the visit card. PublicContactTab derives these values from `member` on each render and gives
 * each phone to a MobilePreview. Both use ContactButton for their icons, and the actions behind
 * them come from useUserProfilePreview.
 */
import type { ComponentType } from 'react';
import { View } from 'react-native';
import { readPhones } from '@/fields/readPhones';
import { useTranslation } from '@/i18n/useTranslation';
import { getPhoneTypeName, type PhoneEntry } from '@/model/fields/phones';
import type { MemberModel } from '@/model/people/MemberModel';
import { Touchable } from '@/ui/buttons/Touchable';
import { CallIcon, MessageIcon } from '@/ui/icons/contactIcons';
import { type IconProps, UserProfileEmailIcon } from '@/ui/icons/icons';
import { IndentedDivider } from '@/ui/lists/dividers';
import { GrowingList } from '@/ui/lists/GrowingList';
import { useUserProfilePreview } from '@/ui/members/useUserProfilePreview';
import { MapButton } from '@/ui/navigation/MapButton';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { PreviewPage, PreviewSection } from './PreviewSection';
import { getAddressText } from './profileTexts';
import { useWritePhone } from './useWritePhone';
import { VisitCard } from './VisitCard';

const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 32, gap: 24 },
  text: { flex: 1, minWidth: 0, fontWeight: '400', color: colors.texts.inputText },
  map: { height: 120, marginTop: 8, borderRadius: 8 },
}));

type Props = { member?: MemberModel; color: string };

/** How to reach the member. */
export function PublicContactTab({ member, color }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { sendEmail } = useUserProfilePreview();
  // With no phones the section disappears together with its title, whereas the e-mail and office
  // sections stay and show the "no value" text.
  const phones = readPhones(member?.phone);
  // Only the first address is shown. Without a member or an address this is undefined, which
  // brings up the "no value" text and leaves out the mail button.
  const email = member?.email?.[0];
  const address = member ? getAddressText(member) : '';
  // The empty object lets the destructuring work without a member; both coordinates are then
  // undefined.
  const { latitude, longitude } = member ?? {};
  // The map needs both coordinates as usable numbers. '48.2' and '16.4' pass, while an undefined
  // one becomes NaN, which is falsy, and hides the map.
  const hasPlace = Boolean(Number(latitude) && Number(longitude));
  return (
    <PreviewPage>
      {phones.length > 0 ? (
        <PreviewSection title={t('public-user-profile.phone')}>
          <GrowingList>
            {phones.map((phone, index) => (
              <MobilePreview key={index} phone={phone} color={color} />
            ))}
          </GrowingList>
        </PreviewSection>
      ) : null}
      <PreviewSection title={t('public-user-profile.email')}>
        <View style={styles.row}>
          <MediumFont selectable style={styles.text}>
            {email ?? t('public-user-profile.no-value')}
          </MediumFont>
          {email ? (
            <ContactButton
              icon={UserProfileEmailIcon}
              color={color}
              label={t('accessibility.write-mail', { address: email })}
              onPress={() => void sendEmail(email)}
            />
          ) : null}
        </View>
      </PreviewSection>
      <PreviewSection title={t('public-user-profile.office-location')}>
        <MediumFont style={styles.text}>{address || t('public-user-profile.no-value')}</MediumFont>
        {hasPlace ? (
          <MapButton
            testID="profile-map"
            latitude={Number(latitude)}
            longitude={Number(longitude)}
            address={address}
            style={styles.map}
          />
        ) : null}
      </PreviewSection>
      <IndentedDivider />
      <VisitCard member={member} color={color} />
    </PreviewPage>
  );
}

/**
 * One phone with its type, a message button and a call button. Both buttons act on the same
 * number.
 */
function MobilePreview({ phone, color }: { phone: PhoneEntry; color: string }) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { sendSMS, makeCall } = useUserProfilePreview();
  // The hook returns a function, which is called at once with this phone. Its result is the text
  // on screen and also what `sendSMS` and `makeCall` receive, so a change to how numbers are
  // written also changes what is dialled.
  const number = useWritePhone()(phone);
  // A phone without a type name is labelled with the text for 'other', since the type is the last
  // part of the translation key.
  const type = getPhoneTypeName(phone.phone_type) ?? 'other';
  return (
    <View style={styles.row}>
      <MediumFont selectable style={styles.text}>
        {`${t(`field-types.phone.settings.${type}`)}: ${number}`}
      </MediumFont>
      <ContactButton
        icon={MessageIcon}
        color={color}
        label={t('accessibility.send-message', { number })}
        // Some devices cannot send text messages.
        onPress={() => void sendSMS(number).catch(() => undefined)}
      />
      <ContactButton
        icon={CallIcon}
        color={color}
        label={t('accessibility.call', { number })}
        onPress={() => void makeCall(number)}
      />
    </View>
  );
}

type ButtonProps = { icon: ComponentType<IconProps>; color: string; label: string; onPress: () => void };

/**
 * The prop is renamed to `Icon` because JSX takes a lowercase tag for a built-in element. The slop
 * of 12 on each side makes the 20-point icon a target of 44, and two neighbours in a row with a
 * gap of 24 meet without overlapping.
 */
function ContactButton({ icon: Icon, color, label, onPress }: ButtonProps) {
  return (
    <Touchable accessibilityLabel={label} hitSlop={12} onPress={onPress}>
      <Icon size={20} fill={color} />
    </Touchable>
  );
}
