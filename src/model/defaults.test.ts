import { expect, test } from 'vitest';
import { adaptSolutionColor } from './colors/solutionDayNightColorsMap';
import { defaultTimeLog } from './fields/TimeLogModel';
import { defaultMyWorkSettings } from './inbox/MyWorkSettingsModel';
import { initialRecordModalData } from './records/RecordModalData';
import { defaultFilterSnapshot } from './reports/FilterSnapshot';
import { displayElementsSettings } from './reports/MapDisplayElements';
import { defaultReport } from './reports/ReportModel';
import { defaultApplication } from './solutions/ApplicationModel';
import { defaultSolution } from './solutions/SolutionModel';

function findWritable(value: unknown, path: string): string[] {
  if (typeof value !== 'object' || value === null) return [];
  const inner = Object.entries(value).flatMap(([key, member]) => findWritable(member, `${path}.${key}`));
  return Object.isFrozen(value) ? inner : [path, ...inner];
}

test('default records are frozen', () => {
  const defaults = {
    defaultApplication,
    defaultFilterSnapshot,
    defaultMyWorkSettings,
    defaultReport,
    defaultSolution,
    defaultTimeLog,
    displayElementsSettings,
    initialRecordModalData,
  };
  expect(Object.entries(defaults).flatMap(([name, record]) => findWritable(record, name))).toEqual([]);
});

test.each([
  { color: '#3D67F3', light: '#0C41F3', dark: '#3D67F3' },
  { color: '#2D2D2D', light: '#2D2D2D', dark: '#818181' },
  { color: '#ff5757', light: '#ff5757', dark: '#ff5757' },
])('$color is $light by day and $dark by night', ({ color, light, dark }) => {
  expect([adaptSolutionColor(color, true), adaptSolutionColor(color, false)]).toEqual([light, dark]);
});
