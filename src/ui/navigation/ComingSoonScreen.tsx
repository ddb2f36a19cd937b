import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { ComingSoon } from '../feedback/ComingSoon';
import { ModalHeader } from '../sheets/ModalHeader';
import { makeStyles } from '../theme/makeStyles';

const useStyles = makeStyles((theme) => ({
  screen: { flex: 1, backgroundColor: theme.colors.materialColorPalette.colorBackground },
}));

/** The placeholder of a route without a screen yet, so that it opens and leads back. */
export function ComingSoonScreen() {
  const navigation = useNavigation();
  const styles = useStyles();
  return (
    <View style={styles.screen}>
      <ModalHeader leftComponent="none" onClose={navigation.goBack} />
      <ComingSoon />
    </View>
  );
}
