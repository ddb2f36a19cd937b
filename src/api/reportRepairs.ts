import * as v from 'valibot';
import { Colors } from '@/model/colors/Colors';
import { ColorsMaterialPalette } from '@/model/colors/ColorsMaterialPalette';
import { Operator } from '@/model/reports/Operator';
import { defaultReport, type ReportModel } from '@/model/reports/ReportModel';
import { SortDirection } from '@/model/reports/SortDirection';
import { DataValidationScope } from '@/platform/DataValidationScope';
import { createRepairs, Id, ifValid, Label, MaybeText, Name, orElse, Text, validItems } from './repairs';

/** The rules of an order. */
export const rules = validItems(
  v.looseObject({ field: Id, direction: orElse(v.enum(SortDirection), SortDirection.asc) }),
);

/** Without a comparison, a condition has no effect. */
export const Condition = v.looseObject({ field: Id, comparison: Name });
/** Without an operator, all conditions must match, as on the platform. */
export const JoiningOperator = orElse(v.enum(Operator), Operator.And);

/** Conditions, and groups of them. */
export const FilterGroup = v.looseObject({
  operator: JoiningOperator,
  conditions: validItems(
    v.lazy((item): v.GenericSchema =>
      (item as { is_group?: unknown } | null)?.is_group ? FilterGroup : Condition,
    ),
  ),
});

const spotlights = validItems(
  v.looseObject({
    color: v.string(),
    filter: v.looseObject({ operator: JoiningOperator, fields: validItems(Condition) }),
  }),
);

const defaultEventColor = { background: Colors.wBlue, font: ColorsMaterialPalette.darkBlue[650] };
const DateField = v.looseObject({
  slug: v.string(),
  // The text colour is not used here, so it may be missing: were it required, the whole colour would be replaced by the
  // default, and the next change would save that.
  color: orElse(v.looseObject({ background: v.string(), font: ifValid(v.string()) }), defaultEventColor),
});

/** The slug of a field, or null for none. */
const slug = ifValid(v.nullable(v.string()));
const FieldsWindow = v.looseObject({ visibleFields: validItems(v.string()) });

/** The settings of a report. Any window may be missing; one without its list counts as missing. */
const State = v.looseObject({
  fieldsWindow: ifValid(FieldsWindow),
  filterWindow: ifValid(v.looseObject({ new_filters: ifValid(FilterGroup) })),
  // Without rules, the records have the order that members gave them by hand.
  sortWindow: ifValid(
    v.looseObject({
      sort: ifValid(rules),
      customSortIds: ifValid(v.nullable(validItems(v.string()))),
    }),
  ),
  groupbyWindow: ifValid(
    v.looseObject({
      group: ifValid(rules),
      collapsed: ifValid(v.record(v.string(), orElse(validItems(v.string()), []))),
    }),
  ),
  spotlightWindow: ifValid(v.looseObject({ spotlights })),
  calendarFieldsWindow: ifValid(
    v.looseObject({ fields: validItems(DateField), viewDate: ifValid(v.nullable(v.string())) }),
  ),
  stackByWindow: ifValid(v.looseObject({ columnFieldSlug: slug, swimlaneFieldSlug: slug })),
  coverWindow: slug,
  cardSizeWindow: ifValid(v.looseObject({ size: v.picklist(['s', 'm', 'l']) })),
  rowSizeWindow: ifValid(
    v.looseObject({ size: v.picklist(['compact', 'medium', 'large', 'extra-large', 'auto']) }),
  ),
});

/** A stored report without its fields shows the titles, or its cards would be blank. A change may leave the fields out. */
const WithFields = v.looseObject({
  ...State.entries,
  fieldsWindow: orElse(FieldsWindow, defaultReport.state.fieldsWindow!),
});

const AnyObject = ifValid(v.looseObject({}));

const MapState = v.looseObject({
  settings: ifValid(
    v.looseObject({
      mapTypeId: ifValid(Name),
      locationMarker: ifValid(
        v.looseObject({
          iconColor: v.optional(v.string()),
          iconSizeType: v.optional(Name),
          iconType: v.optional(Name),
        }),
      ),
      locationRadius: AnyObject,
      displayElements: AnyObject,
    }),
  ),
});

const Dashboard = v.looseObject({
  tabs: ifValid(
    v.looseObject({
      tabs: ifValid(validItems(v.looseObject({ id: Id, name: Label, order: orElse(v.number(), 0) }))),
    }),
  ),
  footer: ifValid(
    v.looseObject({
      layout: MaybeText,
      logo: ifValid(v.looseObject({ handle: v.string() })),
      tagline: ifValid(v.looseObject({ primary: AnyObject, secondary: AnyObject })),
      links: ifValid(
        v.looseObject({
          columns: ifValid(validItems(v.looseObject({ id: Id, label: Label }))),
          items: ifValid(validItems(v.looseObject({ label: Label, url: Text, column_id: MaybeText }))),
        }),
      ),
      social_networks: ifValid(validItems(v.looseObject({ social_network: v.string(), url: Text }))),
    }),
  ),
});

export const reportRepairs = createRepairs<ReportModel>(
  v.looseObject({
    id: Id,
    label: Label,
    view_mode: orElse(Name, defaultReport.view_mode),
    state: Object.assign(orElse(WithFields, defaultReport.state), { strict: State }),
    is_locked: ifValid(v.boolean()),
    map_state: ifValid(MapState),
    dashboard: ifValid(Dashboard),
  }),
  DataValidationScope.Report,
);
