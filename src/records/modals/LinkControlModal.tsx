/*
 * Shows the editing sheet for a field that holds links, with AddressesEditor doing the editing.
 * This code adds the check for web addresses, the texts, a favicon in front of an entry when the
 * field's display format asks for it, and a link button in the solution color.
 */
import { observer } from 'mobx-react-lite';
import { Favicon } from '@/cells/parts/Favicon';
import { useTranslation } from '@/i18n/useTranslation';
import { LinkDisplayFormat } from '@/model/fields/LinkDisplayFormat';
import { Modal } from '@/model/records/Modal';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { isValidWebAddress } from '@/utils/validators';
import { LinkTo } from '../controls/parts/addressButtons';
import { AddressesEditor } from './AddressesEditor';
import { EditSheet } from './EditSheet';
import { useEditModal } from './useEditModal';

export function LinkControlModal() {
  return (
    <EditSheet name={Modal.linkFieldEditModal} testID="email-control-modal" isSafeTopInset>
      <LinkEditor />
    </EditSheet>
  );
}

/**
 * The button tests the address itself, so an entry that fails isValidWebAddress gets none. The
 * favicon has no such test and receives whatever text the entry holds.
 */
const LinkEditor = observer(function LinkEditor() {
  const { t } = useTranslation();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const { field } = useEditModal();
  const hasFavicon = field.params.display_format === LinkDisplayFormat.linkWithFavicon;
  return (
    <AddressesEditor
      inputTestID="link-text-input"
      placeholder={t('field-types.link.defaults.placeholder')}
      addButtonTitle={t('solutions.fields.add-link')}
      isValid={isValidWebAddress}
      invalidText={t('field-types.link.errors.invalidWebAddress')}
      renderBefore={hasFavicon ? (url) => <Favicon url={url} /> : undefined}
      renderButton={(url) =>
        isValidWebAddress(url) ? <LinkTo url={url} color={adaptiveSolutionColor} /> : null
      }
    />
  );
});
