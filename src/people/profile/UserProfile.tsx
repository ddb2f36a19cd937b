/*
 * Shows the signed-in member's own profile as layers: the cover at the back, the scrolling content
 * over it, then a compact bar and the back button. One scroll handler drives the animated values
 * that move the cover and fade the large header and the bar. Name, picture and cover come from the
 * own profile, while the status needs the full member from the store. The menu below is built from
 * the sections of a configuration hook.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { Fragment, useEffect } from 'react';
import { Animated, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '@/i18n/useTranslation';
import { renewMembers } from '@/live/getAllMembers';
import { useStackNavigation } from '@/navigation/useStackNavigation';
import { OwnStatus } from '@/people/status/OwnStatus';
import { useStores } from '@/stores/useStores';
import { ThinDivider } from '@/ui/lists/dividers';
import { ImageArrowCell } from '@/ui/lists/ImageArrowCell';
import { useOwnProfile } from '@/ui/members/useOwnProfile';
import { NavigationBack } from '@/ui/navigation/NavigationBack';
import { usePageTitle } from '@/ui/navigation/usePageTitle';
import { makeStyles } from '@/ui/theme/makeStyles';
import { centredContent } from '@/ui/theme/Space';
import { LargeFont, MediumFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { AccountUserCircle } from './AccountUserCircle';
import { ProfilePicture } from './picture/ProfilePicture';
import { ProfileCover } from './ProfileCover';
import {
  DEFAULT_NAVBAR_COLOR,
  HEADER_MAX_HEIGHT,
  HEADER_MIN_HEIGHT,
  useCollapsingHeader,
} from './useCollapsingHeader';
import { useConfig } from './useConfig';
import { useLoadPreferences } from './useLoadPreferences';

/**
 * Used for the picture and for the padding above it, so that both change together.
 */
const PROFILE_IMAGE_SIZE = 76;

/**
 * The content starts half a picture, 76 / 2 = 38, above HEADER_MAX_HEIGHT, which puts the centre
 * of the picture on that line before scrolling. In the bar, the title fills the bottom 50, and its
 * side padding of 56 leaves room for the back button. The divider's margins of -18 and 18 cancel
 * out, so it moves up without pushing the next section down.
 */
const useStyles = makeStyles(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.materialColorPalette.colorBackground },
  content: { paddingTop: HEADER_MAX_HEIGHT - PROFILE_IMAGE_SIZE / 2, paddingBottom: HEADER_MIN_HEIGHT },
  title: { alignItems: 'center', paddingHorizontal: 16 },
  name: {
    maxWidth: '100%',
    marginTop: 12,
    textAlign: 'center',
    fontWeight: '600',
    color: colors.texts.inputText,
  },
  menu: { ...centredContent, paddingTop: 36, paddingHorizontal: 16 },
  divider: { width: '92%', alignSelf: 'center', marginTop: -18, marginBottom: 18 },
  bar: {
    position: 'absolute',
    top: 0,
    right: 0,
    left: 0,
    height: HEADER_MIN_HEIGHT,
    justifyContent: 'flex-end',
  },
  barGround: { backgroundColor: DEFAULT_NAVBAR_COLOR },
  barTitle: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    height: 50,
    paddingHorizontal: 56,
  },
  barName: { flexShrink: 1, color: colors.main.light },
  back: { position: 'absolute', top: HEADER_MIN_HEIGHT - 40 },
}));

/** The signed-in member's own profile: picture, name and status above the menu. */
export const UserProfile = observer(function UserProfile() {
  const styles = useStyles();
  const navigation = useNavigation();
  const { right, left } = useSafeAreaInsets();
  const profile = useOwnProfile();
  // Loaded apart from the profile, so the name can be on the screen while the status is still left
  // out.
  const { currentMember } = useStores().memberStore;
  // The cover's picture and the title block share one opacity and so fade together; the bar has
  // its own.
  const { onScroll, coverOffset, openOpacity, barOpacity } = useCollapsingHeader();
  useLoadPreferences();
  // The status may have been set on another device.
  useEffect(renewMembers, []);
  // A missing first or last name leaves no extra space, and the same text serves the large
  // heading, the bar and the page title.
  const name = [profile?.firstName, profile?.lastName].filter(Boolean).join(' ');
  usePageTitle(name);

  // Later siblings lie on top, so the back button has to come after the bar to stay visible over
  // it. The bar ignores touches, because even when fully transparent it would otherwise block the
  // content beneath it. A throttle of 16 milliseconds reports scrolling about once per frame at 60
  // frames a second.
  return (
    <View style={styles.screen}>
      <ProfileCover coverTemplate={profile?.coverTemplate} offset={coverOffset} opacity={openOpacity} />
      <Animated.ScrollView
        // Counts for the sheets inside it, too.
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
        contentContainerStyle={[styles.content, { paddingRight: right, paddingLeft: left }]}
      >
        <Animated.View style={[styles.title, { opacity: openOpacity }]}>
          <ProfilePicture profile={profile} size={PROFILE_IMAGE_SIZE} />
          <LargeFont testID="profile-name" style={styles.name}>
            {name}
          </LargeFont>
          {currentMember ? <OwnStatus member={currentMember} /> : null}
        </Animated.View>
        <Menu />
      </Animated.ScrollView>
      <Animated.View pointerEvents="none" style={[styles.bar, styles.barGround, { opacity: barOpacity }]}>
        <View style={styles.barTitle}>
          <AccountUserCircle />
          <MediumFont numberOfLines={1} style={styles.barName}>
            {name}
          </MediumFont>
        </View>
      </Animated.View>
      <View style={[styles.back, { left: left + 10 }]}>
        <NavigationBack leftMargin={0} onPress={() => navigation.goBack()} />
      </View>
    </View>
  );
});

/**
 * The list of entries below the status. It is an observer of its own, so a change in what it reads
 * does not redraw the header.
 */
const Menu = observer(function Menu() {
  const { t } = useTranslation();
  const styles = useStyles();
  const { colors, accents } = useTheme().currentTheme;
  const navigation = useStackNavigation();
  const { sections } = useConfig();
  // An item's own handler wins over its screen, and an item with neither does nothing when
  // pressed. The handler also decides the icon's colour: primary with one, the link accent
  // without. The title is the React key, the test id and the translation key at once, so it must
  // be unique within its section. Each section but the first is preceded by a divider.
  return (
    <View style={styles.menu}>
      {sections.map(({ name, items }, index) => (
        <Fragment key={name}>
          {index > 0 ? <ThinDivider style={styles.divider} /> : null}
          {items.map(({ icon: Icon, title, screen, onPress }) => (
            <ImageArrowCell
              key={title}
              testId={title}
              name={t(title)}
              onPress={onPress ?? (() => screen && navigation.navigate(screen))}
            >
              <Icon size={22} fill={onPress ? colors.main.primary : accents.link} />
            </ImageArrowCell>
          ))}
        </Fragment>
      ))}
    </View>
  );
});
