/*
 * Shows a member's tags and, while editing, lets them be deleted one by one or picked in
 * SelectedTagModal. The form holds the chosen tags, whereas choices holds the suggestions,
 * gathered from the first value, the service's answer and the tags added in the sheet. The sheet
 * writes its result into the form under the same name, and useController brings it back here.
 */
import { useEffect, useState } from 'react';
import { useController } from 'react-hook-form';
import { View } from 'react-native';
import { UserProfileService } from '@/api/UserProfileService';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { AddItemButton } from '../buttons/AddItemButton';
import { Tag } from '../choices/Tag';
import { useModalState } from '../hooks/useModalState';
import { makeStyles } from '../theme/makeStyles';
import { useTheme } from '../theme/useTheme';
import type { FormControlProps } from './FormControlItem';
import { Container, LabelContainer } from './formControlParts';
import { SelectedTagModal } from './SelectedTagModal';
import { TagsLeft } from './TagsLeft';

/**
 * Applies when the item's params give no selectedLimit.
 */
const DEFAULT_LIMIT = 12;

const useStyles = makeStyles(() => ({
  tags: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 8, marginBottom: 10 },
  tag: { maxWidth: '100%', marginBottom: 4 },
}));

/** A few free-form tags of a member, such as hobbies. */
export function TagFormControl({ item }: FormControlProps) {
  const { name, label = '', placeholder = '', defaultValue = [], isEditInformation, params = {} } = item;
  const { selectedLimit: limit = DEFAULT_LIMIT, isSmallLabel } = params;
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  const { field } = useController({ name, defaultValue });
  // Equal tags are possible in a stored value, so keys include the position and deletion goes by
  // position: of two equal tags only the pressed one is removed.
  const tags: string[] = field.value ?? [];
  // Starts with the member's own tags, so that these can be offered before the service answers, or
  // if it fails.
  const [choices, setChoices] = useState(tags);
  const [isSheetOpen, setIsSheetOpen] = useModalState(false);

  // The update works on the latest choices, so a tag added while the request was running is not
  // lost. Offered tags come first and duplicates are dropped: ['a', 'b'] offered and ['b', 'c']
  // present give ['a', 'b', 'c']. A failure is reported, and the choices stay as they are.
  useEffect(() => {
    UserProfileService.getTags(name).then(
      (offered) => setChoices((own) => [...new Set([...offered, ...own])]),
      (error) => void ErrorReportingService.captureException(error, { field: name }),
    );
  }, [name]);

  // While editing, an empty field is still shown, as the first tag has to be added somewhere.
  if (!isEditInformation && tags.length === 0) return null;
  // Not a test for equality, because a stored value may hold more tags than the limit.
  const isFull = tags.length >= limit;

  return (
    <Container>
      <LabelContainer fieldName={label} editField={isEditInformation} smallSize={isSmallLabel} />
      <View style={styles.tags}>
        {tags.map((tag, position) => (
          <View key={`${tag}-${position}`} style={styles.tag}>
            <Tag
              label={tag}
              size="m"
              hasDeleteButton={isEditInformation}
              handleDelete={() => field.onChange(tags.filter((_, index) => index !== position))}
            />
          </View>
        ))}
      </View>
      {isEditInformation ? (
        <>
          <AddItemButton
            title={placeholder}
            disabled={isFull}
            color={isFull ? colors.texts.gray : colors.texts.link}
            onPress={() => setIsSheetOpen(true)}
          />
          <TagsLeft count={tags.length} limit={limit} label={label} />
          <SelectedTagModal
            isVisible={isSheetOpen}
            onClose={() => setIsSheetOpen(false)}
            // Another device may have added some. One that is missing here could be added a second time.
            tagList={[...new Set([...choices, ...tags])]}
            name={name}
            label={label}
            limit={limit}
            addNewTag={(tag) => setChoices([...choices, tag])}
          />
        </>
      ) : null}
    </Container>
  );
}
