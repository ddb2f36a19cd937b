/*
 * Draws a member's profile as one scrolling page: cover, avatar, name, local time, title, social
 * links and status, with two tabs below for contact and profile details. The outer component takes
 * the selected id from the member store, resolves it to a member and passes that down, while a
 * close button floats over the page. The member may be undefined all the way down, so the parts
 * read it with optional chaining and leave out what they lack. The parts that read a store are
 * observers of their own, so someone going online redraws the avatar and not the whole page.
 */
import { useNavigation } from '@react-navigation/native';
import { Image } from 'expo-image';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { quietly } from '@/api/api';
import { UserProfileService } from '@/api/UserProfileService';
import { isKnownTimeZone } from '@/fields/dates/getZoneOffset';
import { getTimeDisplay } from '@/fields/dates/timeOfDay';
import { useTranslation } from '@/i18n/useTranslation';
import { renewPeople } from '@/live/renewPeople';
import { Colors } from '@/model/colors/Colors';
import { shownDepartment } from '@/model/people/departments';
import type { MemberModel } from '@/model/people/MemberModel';
import { navigate } from '@/navigation/navigationRef';
import { ModalScreens } from '@/navigation/routes';
import { useStores } from '@/stores/useStores';
import { useUserField } from '@/stores/useUserField';
import { Touchable } from '@/ui/buttons/Touchable';
import { useLoad } from '@/ui/hooks/useLoad';
import { BackIcon } from '@/ui/icons/icons';
import { AvatarSize } from '@/ui/members/AvatarSize';
import { OnlineBadge } from '@/ui/members/OnlineBadge';
import { UserAvatar } from '@/ui/members/UserAvatar';
import { UnderlinedTabs } from '@/ui/navigation/UnderlinedTabs';
import { useDialogTitleId } from '@/ui/sheets/dialogTitle';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraLargeFont, ExtraSmallBold, SmallFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { getProfileImageURL } from '@/utils/fileAddresses';
import { getInitials } from '@/utils/text';
import { StatusPreview } from '../status/StatusPreview';
import { getFullTitle } from './profileTexts';
import { PublicContactTab } from './PublicContactTab';
import { PublicProfileTab } from './PublicProfileTab';
import { Socials } from './Socials';

const COVER_HEIGHT = 170;
/**
 * Where the avatar starts, measured from the top of the page. The block of the person gets a top
 * margin of 130 - 170 = -40, which pulls the avatar over the lowest 40 of the cover. Changing
 * either number moves this overlap.
 */
const AVATAR_TOP = 130;

const useStyles = makeStyles(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.materialColorPalette.colorBackground },
  cover: { height: COVER_HEIGHT, backgroundColor: colors.container.header },
  picture: { flex: 1 },
  close: {
    position: 'absolute',
    top: 42,
    left: 12,
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    // The arrow must stand out from any cover, and from the page once it has scrolled.
    backgroundColor: 'rgba(0, 0, 0, 0.35)',
  },
  person: {
    alignItems: 'center',
    marginTop: AVATAR_TOP - COVER_HEIGHT,
    paddingHorizontal: 16,
    paddingBottom: 16,
  },
  name: { marginTop: 8, textAlign: 'center' },
  line: { marginTop: 4, textAlign: 'center', fontWeight: '400', color: colors.texts.mediumGray },
}));

type Props = {
  /** By default, closing goes back one screen. */
  onClose?: () => void;
};

/** The profile of the member store's selected member. */
export const UserProfilePreview = observer(function UserProfilePreview({ onClose }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const navigation = useNavigation();
  // Read while rendering, so the screen follows the store: selecting another member while it is
  // open replaces the profile in place.
  const { selectedMemberId } = useStores().memberStore;
  // Nothing waits for the member here. While it is undefined, the page is drawn without a name and
  // a status.
  const member = useUserField().getMember(selectedMemberId);
  // Runs once when the screen mounts, and not again when another member is selected.
  useEffect(renewPeople, []);
  // The button comes after the page and outside its scroll view, so it lies on top and stays in
  // place while the page moves.
  return (
    <View testID="user-profile-preview" style={styles.screen}>
      {/* With a key, so that nothing of another member remains. */}
      <Profile key={selectedMemberId} member={member} />
      <Touchable
        testID="user-profile-close"
        accessibilityLabel={t('accessibility.back')}
        hitSlop={8}
        onPress={onClose ?? navigation.goBack}
        style={styles.close}
      >
        <BackIcon color={Colors.custom1} />
      </Touchable>
    </View>
  );
});

/**
 * The key identifies a tab and is what the state holds; the title is a translation key, turned
 * into text on each render. The two may differ, as they do for the second tab, so compare with the
 * key.
 */
const tabs = [
  { key: 'public-user-profile.contact', title: 'public-user-profile.contact' },
  { key: 'public-user-profile.profilet', title: 'public-user-profile.profile' },
] as const;

/**
 * Derived from the list, so the state accepts no key that is missing there. This works because "as
 * const" keeps the keys as literal types instead of plain strings.
 */
type TabKey = (typeof tabs)[number]['key'];

const Profile = observer(function Profile({ member }: { member?: MemberModel }) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { adaptiveSolutionColor: color } = useAdaptiveSolutionColor();
  const titleId = useDialogTitleId();
  // The key given to this component changes with the member, so this state starts again and
  // another member opens on the contact tab.
  const [tab, setTab] = useState<TabKey>('public-user-profile.contact');
  // The empty object covers a missing member as well as a member without a full name; both names
  // are then undefined.
  const { first_name: firstName, last_name: lastName } = member?.fullName ?? {};
  // Filtering before joining avoids a stray space when only one name is there. With neither, the
  // result is empty and the heading is left out.
  const name = [firstName, lastName].filter(Boolean).join(' ');
  // Missing parts vanish together with their separators: "Engineer" and "Acme" with no department
  // text give "Engineer  •  Acme". If nothing is left, the line is not drawn.
  const title = getFullTitle(
    member?.job_title,
    shownDepartment(member?.department ?? ''),
    member?.companyName,
  );
  // The sticky index counts the direct children from 0: the cover is 0, the person 1 and the tabs
  // 2. A child added or removed above the tabs must change this number, or another part will stick
  // to the top.
  return (
    <ScrollView keyboardShouldPersistTaps="handled" stickyHeaderIndices={[2]}>
      <Cover template={member?.coverTemplate} />
      <View style={styles.person}>
        <Picture member={member} name={name} />
        {name ? (
          <ExtraLargeFont id={titleId} testID="profile-name" accessibilityRole="header" style={styles.name}>
            {name}
          </ExtraLargeFont>
        ) : null}
        <LocalTime member={member} />
        {title ? <ExtraSmallBold style={styles.line}>{title}</ExtraSmallBold> : null}
        <Socials member={member} />
        {member ? <StatusPreview member={member} /> : null}
      </View>
      <UnderlinedTabs
        tabs={tabs.map(({ key, title: titleKey }) => ({ key, title: t(titleKey) }))}
        selected={tab}
        onPress={setTab}
        color={color}
      />
      {tab === 'public-user-profile.contact' ? (
        <PublicContactTab member={member} color={color} />
      ) : (
        <PublicProfileTab member={member} color={color} />
      )}
    </ScrollView>
  );
});

function Cover({ template }: { template: MemberModel['coverTemplate'] }) {
  const styles = useStyles();
  // A template can be the string "null", which is truthy and needs a test of its own. That and a
  // missing template leave the key undefined.
  const key = template && template !== 'null' ? String(template) : undefined;
  // The assertion on the key relies on the loader not being called without one. Until there is an
  // address, the view keeps its height and background colour, so the rest of the page does not
  // move when the picture appears.
  const { data: address } = useLoad(key, () => UserProfileService.getCoverImage(key!, quietly));
  return (
    <View style={styles.cover}>
      {address ? (
        <Image
          testID="profile-cover"
          accessibilityLabel=""
          source={address}
          contentFit="cover"
          style={styles.picture}
        />
      ) : null}
    </View>
  );
}

const Picture = observer(function Picture({ member, name }: { member?: MemberModel; name: string }) {
  const { onlineMemberIds } = useStores().memberStore;
  // Only the first file counts. Without one there is also no press handler, as the larger view
  // would have nothing to show.
  const file = member?.profileImage?.[0];
  const { first_name: firstName, last_name: lastName } = member?.fullName ?? {};
  // The avatar asks for a picture of 300 by 300, while the larger view is handed the file itself.
  return (
    <OnlineBadge avatarSize={AvatarSize.xxl} isOnline={onlineMemberIds.has(member?.id ?? '')}>
      <UserAvatar
        hasBorder
        size={AvatarSize.xxl}
        src={getProfileImageURL(file, 300, 300, true)}
        userName={getInitials(firstName, lastName)}
        accessibilityLabel={name}
        onPress={file ? () => navigate(ModalScreens.modalAvatarView, { file }) : undefined}
      />
    </OnlineBadge>
  );
});

const LocalTime = observer(function LocalTime({ member }: { member?: MemberModel }) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { preferences, selectedLocale } = useStores().userPreferencesStore;
  // This return has to stay below the hooks, since React needs the same hooks in the same order on
  // each render. A missing or unknown time zone leaves out the whole line.
  if (!isKnownTimeZone(member?.timezone)) return null;
  // The others are loaded later than the member's own.
  const locales = [selectedLocale, ...(preferences?.locales ?? [])];
  // The format follows the locale of the shown member, not that of the viewer. If no locale in the
  // list matches, the comparison gives false; once the other locales arrive in the store, the
  // observer renders again and the match can succeed.
  const is12hFormat = locales.find(({ value }) => value === member?.locale)?.time_format === '12h';
  return (
    <SmallFont style={styles.line}>
      {t('public-user-profile.local-time') + getTimeDisplay('', is12hFormat, member?.timezone)}
    </SmallFont>
  );
});
