import { LinkDisplayFormat } from '@/model/LinkDisplayFormat';
import { Modal } from '@/model/Modal';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { LinkTo } from './addressButtons';
import { AddressListControl } from './AddressListControl';
import { Favicon } from './Favicon';
import type { FieldControlProps } from './FieldControlProps';

export function LinkFieldControl(props: FieldControlProps) {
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
}
