import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { textMember } from '@/fields/readValue';
import { getOfferedNetworks, socialNetworksConfigs } from '@/fields/socialNetworks';
import { Modal } from '@/model/records/Modal';
import { RecordPlaceholder } from '@/ui/records/RecordPlaceholder';
import { OpenSocialNetworkIcon } from '@/ui/socials/OpenSocialNetworkIcon';
import { SocialNetworkPrefix } from '@/ui/socials/SocialNetworkPrefix';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { ValueWithArrow } from './parts/controlPieces';
import { ModalFieldWrapper } from './parts/ModalFieldWrapper';
import { TextDisplay } from './parts/textDisplays';

const useStyles = makeStyles(() => ({
  list: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 24 },
  name: { flex: 1, marginRight: 16 },
}));

/** The user names on the networks set in the field. */
export const SocialNetworkFieldControl = observer(function SocialNetworkFieldControl(
  props: FieldControlProps,
) {
  const { field, editable = true } = props;
  const styles = useStyles();
  const value = useRecordForm().getValue(field.slug);
  const profiles = getOfferedNetworks(field.params)
    .map((network) => ({ network, name: textMember(value, socialNetworksConfigs[network].fieldValueKey) }))
    .filter(({ name }) => name);
  return (
    <ModalFieldWrapper {...props} modalType={Modal.socialNetworkModal} hasButtons={profiles.length > 0}>
      <ValueWithArrow hasArrow={editable && profiles.length === 0}>
        {profiles.length === 0 ? <RecordPlaceholder /> : null}
        <View style={styles.list}>
          {profiles.map(({ network, name }) => (
            <View key={network} style={styles.row}>
              <SocialNetworkPrefix type={network} />
              <View style={styles.name}>
                <TextDisplay testID="text-input" numberOfLines={1} value={name} />
              </View>
              <OpenSocialNetworkIcon type={network} value={name} />
            </View>
          ))}
        </View>
      </ValueWithArrow>
    </ModalFieldWrapper>
  );
});
