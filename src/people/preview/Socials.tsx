/*
 * Shows a row of network icons that open the member's profiles. For each network, the link in the
 * member's field of that name decides both the icon's colour and whether it can be pressed.
 */
import { View } from 'react-native';
import Svg from 'react-native-svg';
import type { SocialNetwork } from '@/fields/socialNetworks';
import { getProfileUrl, socialNetworksConfigs } from '@/fields/socialNetworks';
import { Colors } from '@/model/colors/Colors';
import type { MemberModel } from '@/model/people/MemberModel';
import { Touchable } from '@/ui/buttons/Touchable';
import { socialNetworkIcons } from '@/ui/socials/SocialNetworkIcon';
import { useSocials } from '@/ui/socials/useSocials';
import { makeStyles } from '@/ui/theme/makeStyles';
import { getFirstLink } from './profileTexts';

/**
 * Sets the order on screen. Each name also indexes the member's fields, the labels, the icons and
 * the colours, so a new network needs an entry in each of them.
 */
const networks: SocialNetwork[] = ['facebook', 'instagram', 'linkedin', 'twitter'];

const useStyles = makeStyles(() => ({
  row: { flexDirection: 'row', gap: 20, marginTop: 12 },
}));

/** The member's social networks; those without a link are grey. */
export function Socials({ member }: { member?: MemberModel }) {
  const styles = useStyles();
  const { openSocialNetwork } = useSocials();
  return (
    <View style={styles.row}>
      {networks.map((network) => {
        // Trimming makes a link of blanks count as none, so its icon is grey and disabled.
        // `getFirstLink` is also called without a member and has to return a string even then.
        const link = getFirstLink(member?.[network]).trim();
        return (
          <Touchable
            key={network}
            testID={`social-${network}-logo`}
            accessibilityRole="link"
            accessibilityLabel={socialNetworksConfigs[network].label}
            disabled={!link}
            hitSlop={8}
            onPress={() => void openSocialNetwork(getProfileUrl(network, link), network)}
          >
            <Svg width={24} height={24} viewBox="0 0 24 24" aria-hidden>
              {socialNetworkIcons[network](link ? Colors[network] : Colors.socialGray)}
            </Svg>
          </Touchable>
        );
      })}
    </View>
  );
}
