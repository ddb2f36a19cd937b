import { expect, test } from 'vitest';
import { defaultReport } from '@/model/reports/ReportModel';
import { getIsReportCanBeUpdate } from './getIsReportCanBeUpdate';

const publicReport = { owner: 'other' };
const privateReport = { is_private: true, private_member: 'other', owner: 'other' };

test.each([
  { what: 'a public report, by who may edit reports', report: publicReport, canEdit: true, expected: true },
  { what: 'a public report, by others', report: publicReport, canEdit: false, expected: false },
  { what: 'a public report, by its owner', report: { owner: 'me' }, canEdit: false, expected: true },
  {
    what: 'a private report, by its member',
    report: { ...privateReport, private_member: 'me' },
    expected: true,
  },
  { what: "somebody else's private report", report: privateReport, canEdit: true, expected: false },
  { what: 'a public report, by a guest', report: publicReport, role: 5, canEdit: true, expected: false },
  { what: 'a private report, by a guest', report: privateReport, role: 5, expected: true },
  { what: 'a report without an owner, by nobody', report: { owner: '' }, member: '', expected: false },
])('$what: $expected', ({ report, member = 'me', role = 3, canEdit = false, expected }) => {
  expect(getIsReportCanBeUpdate({ ...defaultReport, ...report }, member, role, canEdit)).toBe(expected);
});
