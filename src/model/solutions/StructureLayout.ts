import type { FilterItemModel } from '../reports/filterTree';
import type { Operator } from '../reports/Operator';
import type { Mode } from './Mode';

export interface LayoutSection {
  slug: string;
  title: string;
  collapsed?: boolean;
  hidden?: boolean;
  visibility_conditions?: { operator: Operator; conditions: FilterItemModel[] } | null;
}

/** How a record form arranges its fields. Lists mix the slugs of fields and of sections. */
export interface StructureLayout {
  mode: Mode;
  /** Each row is a pair of slugs; an empty text is an empty place. */
  fifty_fifty: { rows: string[][]; sections: LayoutSection[] };
  seventy_thirty: {
    seventy: string[];
    seventy_sections: LayoutSection[];
    thirty: string[];
    thirty_sections: LayoutSection[];
  };
  single_column: { rows: string[]; sections: LayoutSection[] };
  hidden_fields?: string[];
  hidden_fields_in_conditions?: boolean;
}
