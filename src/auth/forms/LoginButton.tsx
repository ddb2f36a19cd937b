import { type StyleProp, type TextStyle } from 'react-native';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { Touchable } from '@/ui/Touchable';

interface Props {
  onPress: () => void;
  buttonTitle: string;
  titleColor?: string;
  style?: StyleProp<TextStyle>;
  testID?: string;
}

/** A button that is only a text. */
export function LoginButton({ onPress, buttonTitle, titleColor, style, testID }: Props) {
  const styles = useStyles();
  return (
    <Touchable testID={testID} onPress={onPress} style={styles.button}>
      <MediumFont style={[styles.title, titleColor ? { color: titleColor } : undefined, style]}>
        {buttonTitle}
      </MediumFont>
    </Touchable>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  button: { minHeight: 44, alignSelf: 'center', justifyContent: 'center', paddingHorizontal: 16 },
  title: { textAlign: 'center', color: colors.texts.link },
}));
