/*
 * Sets up the shared address list for links, with a button to open each one and, if the display
 * format asks for it, the site's icon in front.
 */
import { observer } from 'mobx-react-lite';
import { Favicon } from '@/cells/parts/Favicon';
import { LinkDisplayFormat } from '@/model/fields/LinkDisplayFormat';
import { Modal } from '@/model/records/Modal';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import type { FieldControlProps } from './FieldControlProps';
import { LinkTo } from './parts/addressButtons';
import { AddressListControl } from './parts/AddressListControl';

/**
 * The Favicon used here comes from the cells, not from the component of the same name in this
 * folder.
 */
export const LinkFieldControl = observer(function LinkFieldControl(props: FieldControlProps) {
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const hasFavicon = props.field.params.display_format === LinkDisplayFormat.linkWithFavicon;
  return (
    <AddressListControl
      {...props}
      modalType={Modal.linkFieldEditModal}
      testID="links-wrapper"
      renderBefore={(url) => (hasFavicon ? <Favicon url={url} /> : null)}
      renderButton={(url) => <LinkTo url={url} color={adaptiveSolutionColor} />}
    />
  );
});
