/*
 * Shows a member's user name on one social network, either as a row that opens the profile or as a
 * text input bound to the form. The network is not passed separately: the lower-cased field name
 * selects the label, the prefix, the icon and the profile's address. Both modes read the same form
 * value through useController.
 */
import { useController } from 'react-hook-form';
import { getProfileUrl, type SocialNetwork, socialNetworksConfigs } from '@/fields/socialNetworks';
import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '../buttons/Touchable';
import { TextInput } from '../inputs/TextInput';
import { HeaderDivider } from '../lists/dividers';
import { OpenSocialNetworkIcon } from '../socials/OpenSocialNetworkIcon';
import { SocialNetworkPrefix } from '../socials/SocialNetworkPrefix';
import { useSocials } from '../socials/useSocials';
import { makeStyles } from '../theme/makeStyles';
import type { FormControlProps } from './FormControlItem';
import { Container, Text } from './formControlParts';

const useStyles = makeStyles(({ colors }) => ({
  divider: { marginVertical: 12 },
  row: { flexDirection: 'row', alignItems: 'center', marginBottom: 16 },
  name: { flex: 1, color: colors.texts.inputText },
}));

/** A user name on the social network given by the item's name. */
export function SocialFormControl({ item }: FormControlProps) {
  const { name, defaultValue = '', isEditInformation } = item;
  const styles = useStyles();
  const { openSocialNetwork } = useSocials();
  const { field } = useController({ name, defaultValue });
  // A missing value becomes an empty string, which keeps the input controlled and disables the row
  // below.
  const value: string = field.value ?? '';
  // The cast checks nothing at run time. The lower-cased name has to be a key of
  // socialNetworksConfigs, because the next line takes the label out of the entry found there.
  const network = name.toLowerCase() as SocialNetwork;
  const { label } = socialNetworksConfigs[network];
  const { t } = useTranslation();

  // An empty user name keeps its row, but the row cannot be pressed, as there is no profile to
  // open. The branch stands below the hooks because they must run in the same order in both modes.
  if (!isEditInformation) {
    return (
      <Touchable
        testID={`${name}-view-container`}
        accessibilityLabel={`${label}: ${value}`}
        disabled={!value}
        onPress={() => void openSocialNetwork(getProfileUrl(network, value), network)}
        style={styles.row}
      >
        <SocialNetworkPrefix type={network} />
        <Text numberOfLines={1} style={styles.name}>
          {value}
        </Text>
      </Touchable>
    );
  }
  // Capitalisation and correction are off, since either would alter a user name while it is typed.
  return (
    <Container>
      <TextInput
        accessibilityLabel={label}
        hasUnderline={false}
        autoCapitalize="none"
        autoCorrect={false}
        placeholder={t('field-types.social-network.username')}
        value={value}
        onChangeText={field.onChange}
        onBlur={field.onBlur}
        leftComponent={<SocialNetworkPrefix type={network} />}
        rightComponent={<OpenSocialNetworkIcon value={value} type={network} />}
      />
      <HeaderDivider style={styles.divider} />
    </Container>
  );
}
