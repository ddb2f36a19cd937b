/*
 * Renders a centred text button in the theme's link colour; title and press handler come from the
 * caller.
 */
import { Touchable } from '@/ui/buttons/Touchable';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';

interface Props {
  onPress: () => void;
  buttonTitle: string;
}

/** A button without background or border. */
export function LoginButton({ onPress, buttonTitle }: Props) {
  const styles = useStyles();
  return (
    <Touchable onPress={onPress} style={styles.button}>
      <MediumFont style={styles.title}>{buttonTitle}</MediumFont>
    </Touchable>
  );
}

/**
 * The minimum height keeps the button at least 44 points tall to press, although its title needs
 * less and no background shows its extent.
 */
const useStyles = makeStyles(({ accents }) => ({
  button: { minHeight: 44, alignSelf: 'center', justifyContent: 'center', paddingHorizontal: 16 },
  title: { textAlign: 'center', color: accents.link },
}));
