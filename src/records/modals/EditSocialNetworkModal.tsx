/*
 * Edits the user names of a field's social networks, with an input for each offered network. The
 * names live in one draft object held by the editor, and an input reports a change by returning a
 * copy of that object with its own key replaced. Under each input a preview shows the profile URL
 * that results from the name. Nothing reaches the form until "Done", which passes on the whole
 * object.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { textMember } from '@/fields/readValue';
import {
  getOfferedNetworks,
  getProfileUrl,
  shortenProfileUrl,
  type SocialNetwork,
  socialNetworksConfigs,
} from '@/fields/socialNetworks';
import { useTranslation } from '@/i18n/useTranslation';
import { Modal } from '@/model/records/Modal';
import { KeyboardScrollView } from '@/platform/KeyboardScrollView';
import { useDraft } from '@/ui/hooks/useDraft';
import { FocusFrame } from '@/ui/inputs/FocusFrame';
import { FramedInput } from '@/ui/inputs/FramedInput';
import { SocialNetworkPrefix } from '@/ui/socials/SocialNetworkPrefix';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont, SmallFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { withoutMarks } from '@/utils/typedTexts';
import { EditSheet } from './EditSheet';
import { EditSheetHeader } from './EditSheetHeader';
import { useEditModal } from './useEditModal';
import { useModalStyles } from './useModalStyles';

/**
 * The values are unknown because they come straight from the stored field value. They are read
 * through textMember instead of being used as strings.
 */
type UserNames = Readonly<Record<string, unknown>>;

const useStyles = makeStyles(({ colors }) => ({
  network: { marginBottom: 24 },
  label: { marginBottom: 6, color: colors.texts.mediumGray },
  preview: { marginTop: 6, color: colors.texts.mediumGray },
  previewName: { color: colors.texts.inputText },
}));

export function EditSocialNetworkModal() {
  return (
    <EditSheet name={Modal.socialNetworkModal} isTall>
      <UserNamesEditor />
    </EditSheet>
  );
}

const UserNamesEditor = observer(function UserNamesEditor() {
  const styles = useModalStyles();
  const { t } = useTranslation();
  const { field, value, done } = useEditModal();
  // A field without a value starts as an empty object. The draft keeps the complete stored object,
  // so names under keys that have no input here are saved again unchanged.
  const [names, setNames] = useDraft(field.slug, () => (value ?? {}) as UserNames);
  return (
    <>
      <EditSheetHeader title={t('field-types.social-network.label')} onDone={() => done(names)} />
      <KeyboardScrollView
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        style={styles.list}
        contentContainerStyle={styles.listContent}
      >
        {getOfferedNetworks(field.params).map((network) => (
          <SocialInput key={network} type={network} socialNetworks={names} onChange={setNames} />
        ))}
      </KeyboardScrollView>
    </>
  );
});

type SocialInputProps = {
  type: SocialNetwork;
  socialNetworks: UserNames;
  onChange: (names: UserNames) => void;
};

/** The input for one network. Accepts a pasted profile URL and extracts the user name. */
const SocialInput = observer(function SocialInput({ type, socialNetworks, onChange }: SocialInputProps) {
  const styles = useStyles();
  const { solutionTextColor } = useAdaptiveSolutionColor();
  // The name is stored under fieldValueKey, which is not the same thing as the network's type, so
  // reads and writes both have to go through this config.
  const { label, urlPrefix, fieldValueKey } = socialNetworksConfigs[type];
  const { t } = useTranslation();
  const placeholder = t('field-types.social-network.username');
  // Read from the shared draft, so it is the shortened name and not what the input shows.
  const name = textMember(socialNetworks, fieldValueKey);
  // Other clients also store whole URLs.
  const url = getProfileUrl(type, name);
  // The prefix is set apart only if the URL really starts with it. For a stored URL with another
  // beginning it is empty, its length is 0, and slice(0) below shows the whole URL instead of
  // cutting off its first characters.
  const prefix = url.startsWith(urlPrefix) ? urlPrefix : '';
  // The typed text is separate from the name and takes it over only on mounting. If the input
  // showed the shortened name, a URL would be rewritten under the member's cursor while it is
  // being typed. This way the input keeps the URL, and the preview shows what was made of it.
  const [text, setText] = useState(name);
  const [isFocused, setIsFocused] = useState(false);
  return (
    <View style={styles.network}>
      <SmallFont style={[styles.label, isFocused && { color: solutionTextColor }]}>{label}</SmallFont>
      <FocusFrame isFocused={isFocused}>
        <SocialNetworkPrefix type={type} />
        <FramedInput
          testID="social-network-input"
          accessibilityLabel={label}
          value={text}
          onChangeText={(changed) => {
            setText(changed);
            // Copies the other networks' names, since onChange replaces the whole draft. Marks are
            // removed before shortening, so the URL is recognised from the text without them.
            onChange({ ...socialNetworks, [fieldValueKey]: shortenProfileUrl(type, withoutMarks(changed)) });
          }}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          autoCapitalize="none"
          autoCorrect={false}
          placeholder={placeholder}
        />
      </FocusFrame>
      <ExtraSmallFont numberOfLines={1} style={styles.preview}>
        {prefix}
        <ExtraSmallFont style={styles.previewName}>{url.slice(prefix.length) || placeholder}</ExtraSmallFont>
      </ExtraSmallFont>
    </View>
  );
});
