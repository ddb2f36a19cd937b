import { observer } from 'mobx-react-lite';
import { LinkDisplayFormat } from '@/model/fields/LinkDisplayFormat';
import { Modal } from '@/model/records/Modal';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import type { FieldControlProps } from './FieldControlProps';
import { LinkTo } from './parts/addressButtons';
import { AddressListControl } from './parts/AddressListControl';
import { Favicon } from './parts/Favicon';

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
