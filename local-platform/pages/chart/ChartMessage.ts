interface Filter {
  operator: string;
  fields: object[];
}

interface ChartSeries {
  name: string;
  /** One for each category; null leaves a gap. */
  data: (number | null)[];
  /** Matches the records of the series, if it is not all of them. */
  filter?: Filter;
}

export interface ChartData {
  series: ChartSeries[];
  categories: string[];
  /** The colours of the series. */
  colors: string[];
  /** The colours of the categories. */
  groupColors: string[];
  meta: { categories: string[] };
  /** The filter of each category; null for all records. */
  groupFilters: (Filter | null)[];
}

interface AxisLabel {
  value: string;
  checked: boolean;
}

/** The start message of the app to the chart page. */
export interface ChartMessage {
  chartData: ChartData;
  selectedChart: string;
  benchmarkLines: { value: string; color: string; checked: boolean }[];
  userPreferences: { locale: { value: string } };
  advancedOptions?: {
    show_data_labels: boolean;
    show_dots: boolean;
    value_axis_label?: AxisLabel;
    y_axis_label?: AxisLabel;
  };
}
