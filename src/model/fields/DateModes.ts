export const DateModes = {
  today: 'today',
  tomorrow: 'tomorrow',
  yesterday: 'yesterday',
  one_week_ago: 'one_week_ago',
  one_week_from_now: 'one_week_from_now',
  one_month_ago: 'one_month_ago',
  one_month_from_now: 'one_month_from_now',
  one_year_ago: 'one_year_ago',
  one_year_from_now: 'one_year_from_now',
  exact_date: 'exact_date',
  exact_date_time: 'exact_date_time',
  date_range: 'date_range',
  past_week: 'past_week',
  past_month: 'past_month',
  past_year: 'past_year',
  next_week: 'next_week',
  next_month: 'next_month',
  next_year: 'next_year',
  next_number_of_days: 'next_number_of_days',
  past_number_of_days: 'past_number_of_days',
} as const;

export type DateModes = (typeof DateModes)[keyof typeof DateModes];
