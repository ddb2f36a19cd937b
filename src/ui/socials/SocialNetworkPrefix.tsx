import { StyleSheet, View } from 'react-native';
import type { SocialNetwork } from '@/fields/socialNetworks';
import { SocialNetworkIcon } from './SocialNetworkIcon';

const styles = StyleSheet.create({ box: { marginRight: 8 } });

/** The prefix before a user name. */
export function SocialNetworkPrefix({ type }: { type: SocialNetwork }) {
  return (
    <View style={styles.box}>
      <SocialNetworkIcon socialNetwork={type} />
    </View>
  );
}
