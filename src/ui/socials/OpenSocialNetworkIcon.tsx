import { observer } from 'mobx-react-lite';
import { getProfileUrl, type SocialNetwork, socialNetworksConfigs } from '@/fields/socialNetworks';
import { Touchable } from '../buttons/Touchable';
import { icon, line } from '../icons/icons';
import { useAdaptiveSolutionColor } from '../theme/useAdaptiveSolutionColor';
import { useSocials } from './useSocials';

const OpenLinkIcon = icon('OpenLinkIcon', line('M10 4H4v16h16v-6M14 4h6v6M20 4L11 13', 2.4), 12);

type Props = {
  /** The user name. */
  value?: string | null;
  type: SocialNetwork;
};

export const OpenSocialNetworkIcon = observer(function OpenSocialNetworkIcon({ value, type }: Props) {
  const { openSocialNetwork } = useSocials();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  if (!value?.trim()) return null;
  const { label } = socialNetworksConfigs[type];
  return (
    <Touchable
      testID="open-link-icon"
      accessibilityLabel={`${label}: ${value}`}
      hitSlop={16}
      onPress={() => void openSocialNetwork(getProfileUrl(type, value), type)}
    >
      <OpenLinkIcon fill={adaptiveSolutionColor} />
    </Touchable>
  );
});
