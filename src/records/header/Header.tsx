import { observer } from 'mobx-react-lite';
import { plainText } from '@/fields/readValue';
import { FieldParams } from '@/model/fields/FieldParams';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useRecordForm } from '../form/RecordFormContext';
import { HeaderFrame } from './HeaderFrame';
import { useRecordChannels } from './useRecordChannels';

type Props = { isCreateRecord: boolean; onBackPress: () => void };

/**
 * The header of the form, with the current title while it is being edited. While mounted, it subscribes to
 * the record's live channels.
 */
export const Header = observer(function Header({ isCreateRecord, onBackPress }: Props) {
  useRecordChannels(useRecordModalData().currentRecord?.id);
  const title = plainText(useRecordForm().getValue(FieldParams.title));
  return <HeaderFrame title={title} isPlain={isCreateRecord} onBackPress={onBackPress} />;
});
