import { View } from 'react-native';
import { useParams } from '@/navigation/useParams';
import { makeStyles } from '@/ui/theme/makeStyles';
import { Logo } from '../forms/Logo';
import { useStatusBar } from '../forms/useStatusBar';
import { useLinkFlow } from './useLinkFlow';

/** The first screen: shows the logo until it is clear which screen to open. */
export function Root() {
  const styles = useStyles();
  useStatusBar();
  useLinkFlow(useParams('Root').link);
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
