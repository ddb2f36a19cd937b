import * as v from 'valibot';
import { defaultReport, type ReportModel, type ReportState } from '@/model/reports/ReportModel';
import { DataValidationScope } from '@/platform/DataValidationScope';
import { createRepairs, ifValid, orElse, validItems } from './repairs';

const Rule = v.looseObject({ field: v.pipe(v.string(), v.nonEmpty()) });
const rules = validItems(Rule);

const FilterGroup = v.looseObject({
  conditions: validItems(
    v.lazy((item): v.GenericSchema =>
      (item as { is_group?: unknown } | null)?.is_group ? FilterGroup : Rule,
    ),
  ),
});

const spotlights = validItems(
  v.looseObject({ color: v.string(), filter: v.looseObject({ fields: validItems(Rule) }) }),
);

/** The settings of a report. Any window may be missing; one without its list counts as missing. */
const State = v.looseObject({
  fieldsWindow: ifValid(v.looseObject({ visibleFields: validItems(v.string()) })),
  filterWindow: ifValid(v.looseObject({ new_filters: ifValid(FilterGroup) })),
  sortWindow: ifValid(v.looseObject({ sort: rules })),
  groupbyWindow: ifValid(v.looseObject({ group: ifValid(rules), collapsed: ifValid(v.looseObject({})) })),
  spotlightWindow: ifValid(v.looseObject({ spotlights })),
});

/** For pushed changes of the settings. */
export const reportStateRepairs = createRepairs<ReportState>(State, DataValidationScope.Report);

export const reportRepairs = createRepairs<ReportModel>(
  v.looseObject({
    id: v.pipe(v.string(), v.nonEmpty()),
    label: orElse(v.string(), ''),
    state: orElse(State, defaultReport.state),
  }),
  DataValidationScope.Report,
);
