/*
 * Shows the groupings of My Work in a picker and saves the chosen one for the assignment type that
 * the settings store currently has.
 */
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/i18n/useTranslation';
import { MyWorkHeaderTypes } from '@/model/inbox/MyWorkHeaderTypes';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useStores } from '@/stores/useStores';
import { ValuePicker } from '../tasks/ValuePicker';
import { changeGroupBy } from './changeMyWorkSettings';

/**
 * The resolved date is left out, as it is among the columns of open items in MyWorkHeader.
 */
const kinds = Object.values(MyWorkHeaderTypes).filter((kind) => kind !== MyWorkHeaderTypes.resolvedDate);

/** Chooses how the open items are grouped. */
export const MyWorkGroupByModal = observer(function MyWorkGroupByModal() {
  const { t } = useTranslation();
  const { group_by, type } = useStores().myWorkSettingsStore.assignmentSettings;
  return (
    <ValuePicker<MyWorkHeaderTypes>
      title={t('my-work.groupBy.title')}
      choices={kinds.map((value) => ({ value, title: t(`my-work.groupBy.groups.${value}`) }))}
      value={group_by ?? MyWorkHeaderTypes.none}
      onChange={(kind) => {
        // The settings hold null for no grouping, while the picker needs a value to mark, so null
        // and "none" are exchanged in both directions.
        changeGroupBy(type, kind === MyWorkHeaderTypes.none ? null : kind).catch(
          ErrorReportingService.captureException,
        );
      }}
    />
  );
});
