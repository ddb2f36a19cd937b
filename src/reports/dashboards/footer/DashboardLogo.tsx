/*
 * Shows a logo from its file handle, fitted whole into a box 100 points high and as wide as its
 * container.
 */
import { Image } from 'expo-image';
import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useStores } from '@/stores/useStores';
import { getFilePath } from '@/utils/fileAddresses';

interface Props {
  /** The handle of the logo's file. */
  handle?: string;
  imageContainerStyle?: StyleProp<ViewStyle>;
}

const styles = StyleSheet.create({ image: { width: '100%', height: 100 } });

export const DashboardLogo = observer(function DashboardLogo({ handle, imageContainerStyle }: Props) {
  // Without a current member the empty object leaves both values undefined. The address needs them
  // as well as the handle, so the check below renders nothing, not even the container with its
  // margin.
  const { policy, signature } = useStores().memberStore.currentMember?.fileSecurity ?? {};
  if (!handle || !policy || !signature) return null;
  return (
    <View style={imageContainerStyle}>
      <Image
        testID="dashboard-logo"
        accessibilityLabel=""
        source={getFilePath({ policy, signature, handle })}
        contentFit="contain"
        style={styles.image}
      />
    </View>
  );
});
