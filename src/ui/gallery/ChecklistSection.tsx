/*
 * Shows checklist rows and a segmented control in the gallery. The sample checklist is built once,
 * when the module loads, and then kept in the section's state. The controller gets that value with
 * its setter, so a change made in a row comes back through a new render.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Colors } from '@/model/colors/Colors';
import { emptyChecklist, withItems } from '../checklist/ChecklistValue';
import { DragItem } from '../checklist/DragItem';
import { useChecklistFieldController } from '../checklist/useChecklistFieldController';
import { SegmentedController } from '../inputs/SegmentedController';
import { importText } from '../kavro-doc/importText';
import { createNewItem } from '../kavro-doc/useReachTextOps';
import { Example, Section } from './Section';

/**
 * The content holds the text twice, as the imported document and as the HTML it came from, and
 * both must describe the same text. The changes are spread last, so they override the fields of a
 * new item.
 */
const createItem = (html: string, changes: object) => ({
  ...createNewItem(),
  content: { data: importText(html), html },
  ...changes,
});

/**
 * The samples differ in state: an open item with a due date, a completed one that was finished
 * five days after its due date, and one without dates whose text is a numbered list.
 */
const checklist = withItems(emptyChecklist, [
  createItem('<p>Collect the <strong>material</strong></p>', { due_date: '2030-01-15' }),
  createItem('<p>Ask for prices</p>', {
    completed: true,
    completed_at: '2020-01-20T10:00:00Z',
    due_date: '2020-01-15',
  }),
  createItem('<ol><li>Print</li><li>Send</li></ol>', {}),
]);

/**
 * The observer wrapper renders the section again when observable state that it read while
 * rendering changes.
 */
export const ChecklistSection = observer(function ChecklistSection() {
  const [value, setValue] = useState(checklist);
  const [segment, setSegment] = useState(0);
  const controller = useChecklistFieldController(value, setValue);
  return (
    <Section title="Checklists">
      <Example name="DragItem">
        {controller.items.map((item) => (
          <DragItem key={controller.keyOf(item)} item={item} controller={controller} color={Colors.bGreen} />
        ))}
      </Example>
      <Example name="SegmentedController">
        <SegmentedController
          values={['Duration', 'Time range']}
          selectedIndex={segment}
          tintColor={Colors.bBlue}
          onChange={({ nativeEvent }) => setSegment(nativeEvent.selectedSegmentIndex)}
        />
      </Example>
    </Section>
  );
});
