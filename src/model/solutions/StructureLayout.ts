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

/** The layout of the fields in a record form. Lists contain slugs of both fields and sections. */
export interface StructureLayout {
  mode: Mode;
  /** Each row is a pair of slugs; an empty string is an empty cell. */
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
