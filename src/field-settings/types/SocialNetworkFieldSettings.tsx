/*
 * Lets the user pick which social networks a field offers. Everything is derived from the stored
 * choices: the preview icons, the state of each switch and the error text. Each switch writes a
 * whole new list back, and a list with no network left does not pass the check.
 */
import { View } from 'react-native';
import { getOfferedNetworks, socialNetworks, socialNetworksChoices } from '@/fields/socialNetworks';
import { useTranslation } from '@/i18n/useTranslation';
import { titleCase } from '@/i18n/writing';
import { ErrorText } from '@/ui/feedback/ErrorText';
import { Switch } from '@/ui/inputs/Switch';
import { SocialNetworkIcon } from '@/ui/socials/SocialNetworkIcon';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { DisplayFormatBox } from '../controls/DisplayFormatBox';
import { RequiredSetting } from '../controls/RequiredSetting';
import { SettingsWrapper } from '../controls/SettingsWrapper';
import { Label } from '../controls/SettingTexts';
import { useSetting } from '../controls/useSetting';

const useStyles = makeStyles(() => ({
  samples: { justifyContent: 'center', gap: 12 },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  switch: { flex: 1 },
  error: { marginBottom: 20 },
}));

export function SocialNetworkFieldSettings() {
  const styles = useStyles();
  const { t } = useTranslation();
  // Serves both as the message of the check and as the text shown below the switches.
  const missing = t('field-types.social-network.settings.error');
  // A new field starts with all networks switched on. The spread makes a copy, so the setting does
  // not hold the shared constant itself.
  const [choices, setChoices] = useSetting(
    'choices',
    [...socialNetworksChoices],
    (list) => list.length > 0 || missing,
  );
  // The error below the switches depends on the length of the list, so it appears as soon as the
  // last network is switched off.
  return (
    <SettingsWrapper>
      <DisplayFormatBox style={styles.samples}>
        {getOfferedNetworks({ choices }).map((network) => (
          <SocialNetworkIcon key={network} socialNetwork={network} size={24} />
        ))}
      </DisplayFormatBox>
      <Label>{t('field-types.social-network.settings.select-network')}</Label>
      {socialNetworksChoices.map((choice, index) => {
        // Networks and choices are matched by position. Both lists must keep the same order and
        // length, or a switch would show one network and store another.
        const network = socialNetworks[index]!;
        // Answers two questions at once. If filtering took something away, the network is on: 5
        // choices and 4 others mean on, 5 and 5 mean off. Switching on adds the choice to the
        // others, so it cannot get in twice and goes to the end of the list.
        const others = choices.filter(({ label }) => label !== choice.label);
        return (
          <View key={network} style={styles.row}>
            <SocialNetworkIcon socialNetwork={network} size={20} />
            <View style={styles.switch}>
              <Switch
                label={titleCase(t(`user-profile.social-links.${network}`))}
                value={others.length < choices.length}
                onChange={(isOn) => setChoices(isOn ? [...others, choice] : others)}
              />
            </View>
          </View>
        );
      })}
      {choices.length === 0 ? (
        <ErrorText Font={SmallFont} style={styles.error}>
          {missing}
        </ErrorText>
      ) : null}
      <RequiredSetting />
    </SettingsWrapper>
  );
}
