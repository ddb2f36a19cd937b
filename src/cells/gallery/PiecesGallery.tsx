/*
 * Shows the smaller building blocks of cells with fixed sample data, outside any real field. Three
 * pieces of local state make the sliders, the rating and the switches respond to input. Controls
 * of the same kind share one state, so moving one slider moves the other, and flipping one switch
 * flips both. The remaining examples are static.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Colors } from '@/model/colors/Colors';
import { getFreeColors } from '@/model/colors/pickerColors';
import { YesNoDisplayFormat } from '@/model/fields/YesNoDisplayFormat';
import { Example, Section } from '@/ui/gallery/Section';
import { Counter } from '../parts/Counter';
import { LinkedStandardDisplay } from '../parts/LinkedStandardDisplay';
import { LinkFavicon } from '../parts/linkParts';
import { PillDateFormatViewWithTooltip } from '../parts/PillDateFormatViewWithTooltip';
import { RatingItems } from '../parts/RatingItems';
import { Signature } from '../parts/Signature';
import { Slider } from '../parts/Slider';
import { Vote } from '../parts/Vote';
import { formats } from '../parts/yesNoFormats';
import { StatusField } from '../StatusField';

/**
 * The value here has to equal the one in status below, since that is what links the sample status
 * to its label and colour.
 */
const choices = [{ value: 'progress', label: 'In Progress', value_color: Colors.bBlue }];
/**
 * Read once when the module loads. It builds the range from 1 January to 31 December that goes
 * with the "This year" pill.
 */
const year = new Date().getFullYear();
const status = { value: 'progress' };
const switches = [YesNoDisplayFormat.roundToggle, YesNoDisplayFormat.rectangleToggle];
/**
 * Takes the first colour that getFreeColors returns when dBlue is passed as its argument; the
 * default covers an empty list and keeps the type a plain string.
 */
const [firstFreeColor = ''] = getFreeColors([Colors.dBlue]);

/** The parts of cells that forms, settings and histories reuse. */
export function PiecesGallery() {
  // Both sliders are controlled by this number, which makes it easy to compare the standard and
  // the large variant at the same value.
  const [number, setNumber] = useState(40);
  const [rating, setRating] = useState(2);
  const [isOn, setIsOn] = useState(true);
  return (
    <Section title="Cell pieces">
      <Example name="Slider">
        <Slider accessibilityLabel="Progress" value={number} onValueChange={setNumber} />
        <Slider
          testID="gradient-slider"
          accessibilityLabel="Progress"
          value={number}
          variant="large"
          color={[Colors.bRed, Colors.bGreen]}
          onValueChange={setNumber}
        />
      </Example>
      <Example name="RatingItems" isRow>
        <RatingItems
          inModal
          scale={5}
          fieldValue={rating}
          color={Colors.bYellow}
          onChange={setRating}
          labels={{ includeLabels: true, labelLowest: 'Poor', labelHighest: 'Great' }}
        />
      </Example>
      <Example name="Yes or no" isRow>
        {switches.map((format) => {
          // The capital letter matters: JSX would take a lower-case name for a built-in element
          // instead of this variable.
          const Format = formats[format];
          return (
            <Format
              key={format}
              accessibilityLabel="Approved"
              value={isOn}
              trackColor={{ true: Colors.bGreen, false: Colors.custom6 }}
              onValueChange={setIsOn}
            />
          );
        })}
      </Example>
      <Example name="StatusField in a form">
        <StatusField isLarge fieldValue={status} params={{ choices }} />
        <StatusField isLarge editable fieldValue={status} params={{ choices }} />
        <StatusField isLarge editable params={{ choices }} />
      </Example>
      <Example name="Vote, Counter, LinkedStandardDisplay">
        <Vote isChecked shouldWrapperBackground totalCount={12} checkedCount={3} color={firstFreeColor} />
        <Counter count={12} color={Colors.bPurple} isIncludeLabels prefix="Total" suffix="tasks" />
        <View style={{ alignItems: 'flex-start' }}>
          <LinkedStandardDisplay title="Pinegrove Clinics" />
        </View>
      </Example>
      <Example name="PillDateFormatView, Signature, LinkFavicon">
        <PillDateFormatViewWithTooltip
          value="This year"
          mainColor={Colors.bBlue}
          dateFrom={{ date: `${year}-01-01`, include_time: false }}
          dateTo={{ date: `${year}-12-31`, include_time: false }}
        />
        <Signature bigSize signature={{ text: 'Ada Lovelace' }} />
        <LinkFavicon />
      </Example>
    </Section>
  );
}
