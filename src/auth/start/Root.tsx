import { useRoute } from '@react-navigation/native';
import { View } from 'react-native';
import { makeStyles } from '@/ui/theme/makeStyles';
import { Logo } from '../forms/Logo';
import { useStatusBar } from '../forms/useStatusBar';
import { useLinkFlow } from './useLinkFlow';

/** The first screen: shows the logo until it is clear which screen to open. */
export function Root() {
  const styles = useStyles();
  useStatusBar();
  const params = useRoute().params as { link?: string } | undefined;
  useLinkFlow(params?.link);
  return (
    <View style={styles.page}>
      <Logo />
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.materialColorPalette.colorBackground,
  },
}));
