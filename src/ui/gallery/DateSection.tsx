/*
 * Shows the date pickers with values kept in local state: a standalone picker with one value, and
 * two boxes that share a single editor body. The selected box decides which end of the range the
 * body shows, and a change from the body replaces that end while the other is carried over.
 * Clearing puts back the range from today to a week later and leaves the selected box as it is.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { DateValue } from '@/fields/dates/DateValue';
import { preciseToday, resetTime, todayAtTimeZone } from '@/fields/dates/timeZone';
import { DateRangeBox } from '../pickers/DateRangeBox';
import { DateRangePicker } from '../pickers/DateRangePicker';
import { ModalBody } from '../pickers/ModalBody';
import { getDisplayDate } from '../pickers/pickerDates';
import { Example, Section } from './Section';

/**
 * In milliseconds, 604,800,000, because it is added to the result of getTime().
 */
const WEEK = 7 * 24 * 60 * 60 * 1000;

/**
 * The offset is in milliseconds, not days: 0 gives today and WEEK the day seven times 24 hours
 * later. The sum becomes an ISO string before resetTime, and include_time is false to mark a value
 * without a time.
 */
const dayFromToday = (later: number): DateValue => {
  const day = new Date(todayAtTimeZone().getTime() + later).toISOString();
  return { date: resetTime(day), include_time: false };
};

export function DateSection() {
  const [date, setDate] = useState<DateValue>(() => ({ date: preciseToday(), include_time: true }));
  // The initializer is a function, so the dates are computed on mount and not on each render. The
  // const assertion keeps a pair, so start and end have definite types when taken apart.
  const [ends, setEnds] = useState(() => [dayFromToday(0), dayFromToday(WEEK)] as const);
  const [isEnd, setIsEnd] = useState(false);
  const [start, end] = ends;
  // The start must stay first: onSelect compares the pressed title with that of boxes[0], so
  // pressing "End date" sets isEnd to true and pressing "Start date" sets it to false.
  const boxes = [
    { title: 'Start date', value: start, isActive: !isEnd },
    { title: 'End date', value: end, isActive: isEnd },
  ];
  return (
    <Section title="Dates and times">
      <Example name="DateRangePicker">
        <DateRangePicker dateFieldValue={date} onChange={setDate} />
      </Example>
      <Example name="DateRangeBox, ModalBody">
        <View style={{ flexDirection: 'row', gap: 12 }}>
          {boxes.map(({ title, value, isActive }) => (
            <DateRangeBox
              key={title}
              title={title}
              text={value.date?.slice(0, 10) ?? ''}
              isActive={isActive}
              onSelect={() => setIsEnd(title !== boxes[0]?.title)}
            />
          ))}
        </View>
        <ModalBody
          value={isEnd ? end : start}
          datesPeriod={{ start: { date: getDisplayDate(start) }, end: { date: getDisplayDate(end) } }}
          is12hFormat
          onChange={(value) => setEnds(isEnd ? [start, value] : [value, end])}
          onClear={() => setEnds([dayFromToday(0), dayFromToday(WEEK)])}
        />
      </Example>
    </Section>
  );
}
