/*
 * Shows the profile addresses of the networks whose user name differs between the two values. The
 * list of changed networks is worked out once and then drawn for both sides, the previous one
 * first.
 */
import { View } from 'react-native';
import { textMember } from '@/fields/readValue';
import { getOfferedNetworks, getProfileUrl, socialNetworksConfigs } from '@/fields/socialNetworks';
import { SocialNetworkIcon } from '@/ui/socials/SocialNetworkIcon';
import { makeStyles } from '@/ui/theme/makeStyles';
import type { HistoryValueProps } from './HistoryValueProps';
import { getParams, TwoSides } from './TwoSides';
import { ValueContainer, ValueText } from './ValueBlock';

/**
 * The same minimum height keeps the icon's box level with the address's box, and `flexShrink` lets
 * a long address give way instead of overflowing the row.
 */
const useStyles = makeStyles(() => ({
  row: { flexDirection: 'row', maxWidth: '100%' },
  icon: { minHeight: 28 },
  address: { flexShrink: 1, minHeight: 28 },
}));

/** The addresses of the profiles that have changed. */
export function SocialNetworkField({ fieldParams, ...sides }: HistoryValueProps) {
  const styles = useStyles();
  // Networks that the recorded settings do not offer are passed over even if their name changed.
  // With only Twitter offered, a new `facebook_username` is not shown.
  const changed = getOfferedNetworks(getParams(fieldParams)).filter((network) => {
    const { fieldValueKey: key } = socialNetworksConfigs[network];
    return textMember(sides.prevValue, key) !== textMember(sides.currentValue, key);
  });
  return (
    <TwoSides
      {...sides}
      isColumn
      renderSide={(value, isPrevious) =>
        changed.map((network) => {
          // A network can have a name on one side only, as when a profile is added. The other side
          // then draws no row for it.
          const username = textMember(value, socialNetworksConfigs[network].fieldValueKey);
          return username ? (
            <View key={`${network}${isPrevious}`} style={styles.row}>
              <ValueContainer isPrevious={isPrevious} style={styles.icon}>
                <SocialNetworkIcon socialNetwork={network} size={16} />
              </ValueContainer>
              <ValueContainer isPrevious={isPrevious} style={styles.address}>
                <ValueText isPrevious={isPrevious}>{getProfileUrl(network, username)}</ValueText>
              </ValueContainer>
            </View>
          ) : null;
        })
      }
    />
  );
}
