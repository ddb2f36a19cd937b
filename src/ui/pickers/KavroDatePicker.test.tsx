/*
 * Renders the picker to a static string for texts that hold no usable day and looks for today's
 * cell in it.
 */
import { renderToString } from 'react-dom/server';
import { expect, test } from 'vitest';
import { KavroDatePicker } from './KavroDatePicker';

test.each(['05/14/2026', 'soon', '2026-13-45', ''])('opens at today for "%s", which is no date', (text) => {
  const page = renderToString(<KavroDatePicker currentDate={text} solutionColor="#3A86FF" />);
  expect(page).toContain(`calendar-day-${new Date().toISOString().slice(0, 10)}`);
});
