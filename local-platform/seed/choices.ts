export const colors = [
  '#3A86FF',
  '#3EAC40',
  '#FF9210',
  '#883CD0',
  '#EC506E',
  '#17C4C4',
  '#6A849B',
  '#FFB938',
];

/** Creates choices for a select field, each in the next colour. */
export function choices(labels: string[]) {
  return labels.map((label, index) => ({
    label,
    value: label.toLowerCase().replace(/[^a-z0-9]+/g, '_'),
    value_color: colors[index % colors.length],
    value_order: index + 1,
  }));
}
