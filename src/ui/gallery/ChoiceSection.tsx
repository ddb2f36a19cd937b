/*
 * Shows pickers, choice rows and member rows in the gallery, with fixed sample data. Choice rows
 * and member rows share the chosen state, and since the sample choices and members both use the
 * ids '1' and '2', a press in one example moves the mark in the others. The colour pickers share
 * the color state in the same way. The state is local, so it starts afresh when the section is
 * mounted again.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Colors } from '@/model/colors/Colors';
import { CURRENT_MEMBER } from '@/model/people/CURRENT_MEMBER';
import { DefaultValueItem } from '../choices/DefaultValueItem';
import { EmojiSelector } from '../choices/EmojiSelector';
import { HorizontalColorPicker } from '../choices/HorizontalColorPicker';
import { SelectChoicePicker } from '../choices/SelectChoicePicker';
import { SelectColorsPicker } from '../choices/SelectColorsPicker';
import {
  ColoredPill,
  IconWithText,
  PillWithColorDot,
  TextOnly,
  TextOnlyMultiple,
} from '../choices/selectLooks';
import { StatusListItem } from '../choices/StatusListItem';
import { CheckListItem } from '../lists/CheckListItem';
import { AddMemberRow } from '../members/AddMemberRow';
import { MemberRow } from '../members/MemberRow';
import { NewUserRender } from '../members/NewUserRender';
import { RenderMember } from '../members/RenderMember';
import { SmallFont } from '../theme/typography';
import { useTheme } from '../theme/useTheme';
import { Example, Section } from './Section';

const ada = { id: '1', fullName: { first_name: 'Ada', last_name: 'Lovelace' } };
/**
 * Has an email address but no name, so the member components have to show someone who can only be
 * identified by the address.
 */
const invited = { id: '2', email: ['grace.hopper@example.com'] };
/**
 * The samples differ in what a look has to cope with: the first has an emoji besides its colour,
 * the second a colour alone, and the third is white, which is hard to see on a light background.
 * The values are strings, as they are compared with chosen by ===.
 */
const choices = [
  { label: 'In progress', value: '1', value_color: '#3A86FF', value_icon: '🚀', icon_type: 'emoji' },
  { label: 'Done', value: '2', value_color: '#3EAC40' },
  { label: 'Not started', value: '3', value_color: '#FFFFFF' },
];
/**
 * The components themselves, each taking a choice and a size. Five looks in two sizes give ten
 * rows of three choices. Their function names are part of the row keys, so the names must differ.
 */
const looks = [ColoredPill, PillWithColorDot, IconWithText, TextOnly, TextOnlyMultiple];

/** Pickers for choices and members. */
export function ChoiceSection() {
  const { colors } = useTheme().currentTheme;
  const { primary } = colors.main;
  // With '1' at the start, "In progress" and Ada are both marked. AddMemberRow sets an empty
  // string, which matches no sample and clears the marks everywhere.
  const [chosen, setChosen] = useState('1');
  // Typed as string so that any picked colour can replace the first one, whatever narrower type
  // the constant has.
  const [color, setColor] = useState<string>(Colors.bBlue);
  const [emoji, setEmoji] = useState('');
  // Set by a press on SelectChoicePicker, which only displays the colour; the choosing happens in
  // SelectColorsPicker.
  const [isPickingColor, setIsPickingColor] = useState(false);
  // Needs just the value, so it can be passed directly to components that hand back the whole
  // choice. CheckListItem reports a checked flag instead, hence the arrow function around it
  // there. As that flag is ignored, pressing a marked item leaves it marked, and only one item is
  // marked at a time.
  const choose = ({ value }: { value: string }) => setChosen(value);
  // CheckListItem gets the first two choices, and only the second is drawn with isSingleSelect, so
  // both variants appear together. EmojiSelector sits in a box 300 units high, which bounds its
  // height within the section.
  return (
    <Section title="Choices and members">
      <Example name="Select values">
        {(['small', 'medium'] as const).map((size) =>
          looks.map((Look) => (
            <View key={size + Look.name} style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
              {choices.map((choice) => (
                <Look key={choice.value} choice={choice} size={size} />
              ))}
            </View>
          )),
        )}
      </Example>
      <Example name="StatusListItem">
        {choices.map((choice) => (
          <StatusListItem
            key={choice.value}
            item={choice}
            isSelected={choice.value === chosen}
            onSelect={choose}
          />
        ))}
      </Example>
      <Example name="DefaultValueItem">
        {choices.map((choice) => (
          <DefaultValueItem
            key={choice.value}
            choice={choice}
            selectedChoices={[chosen]}
            primaryColor={primary}
            onPress={choose}
          />
        ))}
      </Example>
      <Example name="SelectChoicePicker, SelectColorsPicker" isRow>
        <SelectChoicePicker
          accessibilityLabel="Colour"
          choice={{ label: '', value: '', value_color: color }}
          handlePickerPress={() => setIsPickingColor(true)}
        />
        <SelectColorsPicker
          isVisible={isPickingColor}
          choice={{ value_color: color }}
          handleClose={() => setIsPickingColor(false)}
          handleColorPress={(picked) => {
            // Picking a colour also closes the picker, while handleClose closes it and leaves the
            // colour as it was. HorizontalColorPicker has nothing to close and therefore gets
            // setColor directly.
            setColor(picked);
            setIsPickingColor(false);
          }}
        />
      </Example>
      <Example name="HorizontalColorPicker">
        <HorizontalColorPicker activeColor={color} handleColorPress={setColor} />
      </Example>
      <Example name="EmojiSelector">
        <SmallFont>{emoji}</SmallFont>
        <View style={{ height: 300 }}>
          <EmojiSelector primaryBorderColor={primary} onEmojiSelected={setEmoji} />
        </View>
      </Example>
      <Example name="CheckListItem">
        {choices.slice(0, 2).map((choice, index) => (
          <CheckListItem
            key={choice.value}
            tag={choice}
            isSingleSelect={index === 1}
            isChecked={choice.value === chosen}
            primaryColor={primary}
            handleCheckPress={() => choose(choice)}
          />
        ))}
      </Example>
      <Example name="RenderMember, NewUserRender" isRow>
        <RenderMember
          member={ada}
          color={colors.texts.inputText}
          backgroundColor={colors.container.fieldTag}
        />
        <RenderMember member={CURRENT_MEMBER} color={colors.texts.inputText} />
        <RenderMember member={invited} />
      </Example>
      <NewUserRender member={invited} />
      <Example name="MemberRow, AddMemberRow">
        <MemberRow member={ada} color={primary} isSelected={chosen === '1'} onPress={() => setChosen('1')} />
        <MemberRow
          member={invited}
          mark="checkbox"
          color={primary}
          isSelected={chosen === '2'}
          onPress={() => setChosen('2')}
        />
        <AddMemberRow color={primary} onPress={() => setChosen('')} />
      </Example>
    </Section>
  );
}
