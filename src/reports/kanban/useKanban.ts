import { useState } from 'react';
import { RecordService } from '@/api/RecordService';
import { CardSizeEnum, kanbanRowWidth } from '@/fields/layoutSizes';
import { loadBeneathPushes } from '@/live/loadBeneathPushes';
import { WebsocketType } from '@/live/WebSocketMessage';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { allowsSeveral } from '@/model/fields/missingSettings';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useIsTablet } from '@/ui/hooks/useIsTablet';
import { getKanbanGrouping } from './kanbanGroupings';
import type { KanbanMove } from './kanbanMoves';

/** Whether the field's values can be the columns of a board. */
function isKanbanField(field: FieldModel): boolean {
  const { field_type: type, params } = field;
  if (params.hidden || !getKanbanGrouping(field)) return false;
  return type !== FieldType.userfield || !allowsSeveral(field);
}

/** The fields that divide the current report's board into columns and swimlanes, and how to move its cards. */
export function useKanban() {
  const { dashboardStore, solutionRecordsStore } = useStores();
  const { applicationId, currentApplication, currentReport, reportId } = useCurrentSolution();
  const isTablet = useIsTablet();
  const { structure } = currentApplication;
  const { columnFieldSlug, swimlaneFieldSlug } = currentReport.state?.stackByWindow ?? {};
  // A hidden field still divides the board; one that has got another type, such as text, no longer can.
  const findField = (slug: string | null | undefined) =>
    slug ? structure.find((field) => field.slug === slug && getKanbanGrouping(field)) : undefined;
  const groupableFields = structure.filter(isKanbanField);
  const defaultField = useDefaultField(reportId, groupableFields);
  const kanbanField = findField(columnFieldSlug) ?? defaultField;
  const cardSize = currentReport.state?.cardSizeWindow?.size ?? CardSizeEnum.small;
  return {
    /** The fields that can be the columns or swimlanes of a board. */
    getAllKanbanFields: groupableFields,
    kanbanField,
    // When the field of the columns is deleted, the default can be that of the swimlanes: each group would show twice.
    swimlaneField: swimlaneFieldSlug === kanbanField?.slug ? undefined : findField(swimlaneFieldSlug),
    /** The width of a column. */
    kanbanWidth: kanbanRowWidth[isTablet ? cardSize : CardSizeEnum.medium],

    /** Saves the new place of a card. The store changes with the response; a refusal is thrown, after its alert. */
    async moveCard({ recordId, previousId, nextId, values }: KanbanMove) {
      const ranking = {
        previous_record_id: nextId ? null : previousId,
        next_record_id: nextId,
      };
      const isRanked = Boolean(previousId ?? nextId);
      await loadBeneathPushes(
        [WebsocketType.record],
        () =>
          RecordService.moveRecord(recordId, applicationId, reportId, values, isRanked ? ranking : undefined),
        (record) => {
          solutionRecordsStore.updateRecord(applicationId, record.id, record);
          dashboardStore.countSavedRecord();
        },
      );
    },
  };
}

/** The first suitable field; a board that is open keeps its field when somebody adds another one before it. */
function useDefaultField(reportId: string, fields: readonly FieldModel[]): FieldModel | undefined {
  const [chosen, setChosen] = useState({ reportId, slug: '' });
  const held = chosen.reportId === reportId && fields.find(({ slug }) => slug === chosen.slug);
  const field = held || fields[0];
  if (field && field !== held) setChosen({ reportId, slug: field.slug });
  return field;
}
