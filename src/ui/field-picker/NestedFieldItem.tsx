/*
 * Joins a collapsible header to the rows of a compound field. The header toggles local state, and
 * the rows are mounted only while it is open. A press on a row travels up through `onPressItem`; a
 * nested field is rewritten there to a full path and a prefixed label, while the parent is passed
 * on as it is. The selection itself stays with the caller and comes back down as
 * `selectedFieldSlug`.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { extractParentSlug, nestedFieldAddress } from '@/model/fields/fieldAddress';
import type { FieldModel } from '@/model/fields/FieldModel';
import { getPrefixedLabel } from '@/model/fields/partLabels';
import { makeStyles } from '../theme/makeStyles';
import { useAdaptiveSolutionColor } from '../theme/useAdaptiveSolutionColor';
import { NestedFields } from './NestedFields';
import { SectionTitle } from './SectionTitle';

type Props = {
  parentField: FieldModel;
  /**
   * Receives the field itself, or a nested field with its full path as slug and the parent's label before its
   * own.
   */
  onSelectedItem: (field: FieldModel) => void;
  selectedFieldSlug: string;
  /**
   * Left undefined, it takes the default true in `NestedFields`, so the parent is offered as a row
   * of its own.
   */
  shouldShowParentField?: boolean;
};

const useStyles = makeStyles(() => ({ parts: { marginLeft: 30 } }));

/** A compound field whose nested fields can be selected too. */
export const NestedFieldItem = observer(function NestedFieldItem({
  parentField,
  onSelectedItem,
  selectedFieldSlug,
  shouldShowParentField,
}: Props) {
  // Every nested result is built from this slug, as a copy, so the entry in the parent's `nested`
  // list keeps its short slug.
  const { slug, label } = parentField;
  const styles = useStyles();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  // Starts closed even when the selection lies inside; the header's dot then points to it.
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <SectionTitle
        titleText={label}
        isActive={isOpen}
        onPress={() => setIsOpen(!isOpen)}
        isShowCollapsedView={!isOpen && extractParentSlug(selectedFieldSlug) === slug}
        collapsedIconColor={adaptiveSolutionColor}
      />
      {isOpen ? (
        <View style={styles.parts}>
          <NestedFields
            parentField={parentField}
            selectedNestedSlug={selectedFieldSlug}
            fieldIconColor={adaptiveSolutionColor}
            shouldShowParentField={shouldShowParentField}
            isSingleSelect
            onPressItem={(field, isNested) =>
              onSelectedItem(
                isNested
                  ? {
                      ...field,
                      slug: nestedFieldAddress(slug, field.slug),
                      label: getPrefixedLabel(parentField, field),
                    }
                  : field,
              )
            }
          />
        </View>
      ) : null}
    </>
  );
});
