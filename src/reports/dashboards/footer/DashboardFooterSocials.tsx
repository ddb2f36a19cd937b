/*
 * Draws a wrapped row of icon buttons for the footer's social networks and decides what a press
 * does. `DashboardFooterSocials` reads the list from the store and picks the action by network and
 * address; `SocialItem` picks the icon, its colour and the spoken label. A network that has no
 * icon is dropped at that second step, so a list that isn't empty may still draw fewer buttons
 * than it has entries.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import Svg from 'react-native-svg';
import { openLink } from '@/api/openLink';
import { useTranslation } from '@/i18n/useTranslation';
import { Colors } from '@/model/colors/Colors';
import type { DashboardSocialNetwork } from '@/model/reports/DashboardModel';
import { isOpenableLink } from '@/platform/isOpenableLink';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/buttons/Touchable';
import { useUserProfilePreview } from '@/ui/members/useUserProfilePreview';
import { useTheme } from '@/ui/theme/useTheme';
import { isSocialNetwork, SOCIAL_ICONS_WITH_BLACK_COLOR, SOCIAL_NETWORK_ICONS } from './socialNetworkIcons';

/**
 * Equals the side of the view box below, so one unit of a drawing is one point on the screen.
 */
const ICON_SIZE = 24;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', marginTop: 13 },
  button: { marginHorizontal: 5, marginBottom: 5 },
});

/** The buttons that open the pages of the footer's author in social networks, or write to or call them. */
export const DashboardFooterSocials = observer(function DashboardFooterSocials() {
  const { dashboardFooterStore } = useStores();
  const { reportId } = useCurrentSolution();
  const { makeCall, sendEmail } = useUserProfilePreview();
  const networks = dashboardFooterStore.socialNetworks(reportId);

  const open = ({ social_network: network, url }: DashboardSocialNetwork) => {
    // Numbers and addresses may also be stored as links: "mailto:…".
    if (network === 'phone' && !isOpenableLink(url)) return makeCall(url);
    // An e-mail entry that already is an openable link skips this branch and goes to `openLink`,
    // like the entries of other networks.
    if (network === 'email' && !isOpenableLink(url)) return sendEmail(url);
    return openLink(url);
  };
  if (networks.length === 0) return null;
  // A network may occur twice, so the index is part of the key: GitHub at 0 and 2 gives "github-0"
  // and "github-2".
  return (
    <View style={styles.row}>
      {networks.map((item, index) => (
        <SocialItem
          key={`${item.social_network}-${index}`}
          socialNetwork={item}
          onPress={item.url ? () => void open(item) : undefined}
        />
      ))}
    </View>
  );
});

interface SocialItemProps {
  socialNetwork: DashboardSocialNetwork;
  /**
   * Missing when the entry has no address; the icon is then drawn without an action.
   */
  onPress?: () => void;
}

function SocialItem({ socialNetwork: { social_network: network, url }, onPress }: SocialItemProps) {
  const { t } = useTranslation();
  const { isLightTheme } = useTheme().currentTheme;
  // Stored names are plain strings. This check skips those without a drawing, and lets the lookup
  // in `SOCIAL_NETWORK_ICONS` below rely on finding a function.
  if (!isSocialNetwork(network)) return null;
  // Concerns the signs without a colour of their own, which take the colour passed in; the others
  // ignore it.
  const isGrey = !isLightTheme && SOCIAL_ICONS_WITH_BLACK_COLOR.includes(network);
  // Phone and e-mail get labels that name their action. Any other network finds nothing here and
  // falls back to the general label for opening a link.
  const labels: Partial<Record<string, string>> = {
    phone: t('accessibility.call', { number: url }),
    email: t('accessibility.write-mail', { address: url }),
  };
  return (
    <Touchable
      testID={`social-${network}`}
      accessibilityRole="link"
      accessibilityLabel={labels[network] ?? t('accessibility.open-link', { address: url })}
      hitSlop={5}
      onPress={onPress}
      style={styles.button}
    >
      <Svg width={ICON_SIZE} height={ICON_SIZE} viewBox="0 0 24 24" aria-hidden>
        {SOCIAL_NETWORK_ICONS[network](isGrey ? Colors.custom19 : Colors.custom18)}
      </Svg>
    </Touchable>
  );
}
