import { observer } from 'mobx-react-lite';
import { plainText } from '@/fields/readValue';
import { FieldParams } from '@/model/fields/FieldParams';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useRecordForm } from '../form/RecordFormContext';
import { HeaderFrame } from './HeaderFrame';
import { useRecordChannels } from './useRecordChannels';

type Props = { isCreateRecord: boolean; onBackPress: () => void };

/** The top of the form, with the title as the member types it. While it shows, the record's live channels are open. */
export const Header = observer(function Header({ isCreateRecord, onBackPress }: Props) {
  useRecordChannels(useRecordModalData().currentRecord?.id);
  const title = plainText(useRecordForm().getValue(FieldParams.title));
  return <HeaderFrame title={title} isPlain={isCreateRecord} onBackPress={onBackPress} />;
});
