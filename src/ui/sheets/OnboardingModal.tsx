/*
 * Shows a sheet with a picture, a title, a subtitle, one button and an optional link. A hook
 * decides by modal type whether it is visible. The button and the wrapper's own ways of closing
 * share one function, which records the type in the local storage store and then hides the sheet.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView, View } from 'react-native';
import type { linkingType } from '@/api/redirectTo';
import { useTranslation } from '@/i18n/useTranslation';
import type { OnboardingModalTypes } from '@/model/solutions/OnboardingModalTypes';
import { useStores } from '@/stores/useStores';
import { LearnMoreLink } from '../buttons/LearnMoreLink';
import { Touchable } from '../buttons/Touchable';
import { useEffectOnboardingModals } from '../hooks/useEffectOnboardingModals';
import { useIsLowWindow } from '../hooks/useIsLowWindow';
import { Illustration, type IllustrationSign } from '../icons/illustrations';
import { getTextColorOn } from '../theme/colors';
import { makeStyles } from '../theme/makeStyles';
import { LargeFont, NormalFont, SmallFont } from '../theme/typography';
import { useDialogTitleId } from './dialogTitle';
import { ModalWrapper } from './ModalWrapper';

type Props = {
  modalType: OnboardingModalTypes;
  title: string;
  subtitle: string;
  /**
   * Without it there is no link, and the button keeps its larger margin below.
   */
  learnMoreLink?: linkingType;
};

/**
 * The `Record` type demands a picture for each modal type, so a type added to the union does not
 * compile until it has an entry here. Several types may share a picture.
 */
const pictures: Record<OnboardingModalTypes, IllustrationSign> = {
  Notifications: 'bell',
  Starred: 'star',
  MyWork: 'check',
  CreateTemplate: 'template',
  Comments: 'comment',
  ActivityHistory: 'comment',
  Premissions: 'people',
  MemberDirectory: 'people',
};

/**
 * The wrapper's paddings are switched off, so these margins do all the spacing. The last item ends
 * 32 above the edge of the content: the button itself, or the link, in which case the button's
 * margin drops from 32 to 20.
 */
const useStyles = makeStyles(({ colors, text, isLightTheme }) => ({
  handle: {
    alignSelf: 'center',
    width: 45,
    height: 5,
    marginTop: 8,
    marginBottom: 16,
    borderRadius: 3,
    backgroundColor: colors.dividers.headerDivider,
  },
  // On small phones this part scrolls, so that the buttons stay in sight.
  explanation: { flexGrow: 0 },
  texts: { alignItems: 'center', paddingHorizontal: 16 },
  title: {
    marginTop: 16,
    marginBottom: 10,
    textAlign: 'center',
    color: isLightTheme ? colors.texts.darkBlue : colors.main.light,
  },
  subtitle: {
    textAlign: 'center',
    fontSize: text.small.size + 1,
    lineHeight: text.small.lineHeight - 2,
    fontWeight: text.extraSmall.weight,
    color: isLightTheme ? colors.texts.mediumGray : colors.materialColorPalette.colorOnBackground,
  },
  button: {
    alignItems: 'center',
    marginHorizontal: 16,
    marginTop: 32,
    marginBottom: 32,
    padding: 10,
    borderRadius: 8,
    backgroundColor: colors.main.primary,
  },
  buttonAboveLink: { marginBottom: 20 },
  buttonText: { lineHeight: 28, color: getTextColorOn(colors.main.primary) },
  link: { alignSelf: 'center', marginBottom: 32 },
}));

/** Explains a screen on the first visit; once dismissed, it is never shown again on this device. */
export const OnboardingModal = observer(function OnboardingModal({
  modalType,
  title,
  subtitle,
  learnMoreLink,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { localStorageStore } = useStores();
  // In a low window the picture, 180 in size, is left out to make room for the texts.
  const isLowWindow = useIsLowWindow();
  const { isOnboardingModalVisible, toggleOnboardingModal } = useEffectOnboardingModals(modalType);

  // Also runs when the sheet is closed by its backdrop, a swipe or the system's back action, so
  // each of these counts as having seen the explanation.
  const dismiss = () => {
    // Not awaited: the sheet starts to close without waiting for the store.
    void localStorageStore.onShowOnboardingModal(modalType);
    // The wrapper only asks to be closed; without this the sheet would stay open.
    toggleOnboardingModal(false);
  };

  return (
    <ModalWrapper
      isVisible={isOnboardingModalVisible}
      onClose={dismiss}
      isDefaultPaddings={false}
      isSafeTopInset
    >
      <View style={styles.handle} />
      <ScrollView style={styles.explanation} contentContainerStyle={styles.texts}>
        {isLowWindow ? null : <Illustration sign={pictures[modalType]} size={180} />}
        <OnboardingTitle>{title}</OnboardingTitle>
        <SmallFont style={styles.subtitle}>{subtitle}</SmallFont>
      </ScrollView>
      <Touchable onPress={dismiss} style={[styles.button, learnMoreLink && styles.buttonAboveLink]}>
        <NormalFont style={styles.buttonText}>{t('common.got-it')}</NormalFont>
      </Touchable>
      {learnMoreLink ? <LearnMoreLink link={learnMoreLink} style={styles.link} /> : null}
    </ModalWrapper>
  );
});

/**
 * A component of its own because the title id comes from a context that `ModalWrapper` provides
 * around its children. Read in `OnboardingModal` itself, the hook would run outside of that
 * provider and miss the id.
 */
function OnboardingTitle({ children }: { children: string }) {
  const styles = useStyles();
  return (
    <LargeFont id={useDialogTitleId()} accessibilityRole="header" style={styles.title}>
      {children}
    </LargeFont>
  );
}
