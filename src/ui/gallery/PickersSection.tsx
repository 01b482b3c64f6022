import { useState } from 'react';
import { SegmentedControl } from '../fields/SegmentedControl';
import { DateWheel } from '../pickers/DateWheel';
import { Stepper } from '../pickers/Stepper';
import { TimeWheel } from '../pickers/TimeWheel';
import { ValueSlider } from '../pickers/ValueSlider';
import { Sample, useSampleText } from './Sample';

export function PickersSection() {
  const say = useSampleText();
  const [date, setDate] = useState('2024-01-31');
  const [time, setTime] = useState('07:30');
  const [rest, setRest] = useState(90);
  const [committed, setCommitted] = useState('');
  const [days, setDays] = useState<number | null>(null);
  const [weight, setWeight] = useState(72.5);
  const [span, setSpan] = useState('week');
  const spans = [
    { value: 'day', label: say('Day') },
    { value: 'week', label: say('Week') },
    { value: 'month', label: say('Month') },
  ];
  return (
    <>
      <Sample name={`DateWheel, ${date}`}>
        <DateWheel value={date} onChange={setDate} />
      </Sample>
      <Sample name={`TimeWheel, ${time}`}>
        <TimeWheel value={time} onChange={setTime} />
      </Sample>
      <Sample name={`ValueSlider, ${rest}${committed}`}>
        <ValueSlider
          value={rest}
          min={15}
          max={180}
          step={5}
          onChange={setRest}
          onCommit={(value) => {
            setRest(value);
            setCommitted(`, committed ${value}`);
          }}
          accessibilityLabel={say('Rest between sets')}
        />
      </Sample>
      <Sample name="ValueSlider, at its ends">
        <ValueSlider value={0} min={0} max={10} onCommit={() => {}} accessibilityLabel={say('Effort')} />
        <ValueSlider value={10} min={0} max={10} onCommit={() => {}} accessibilityLabel={say('Soreness')} />
      </Sample>
      <Sample name="Stepper, unset, with fractions, without a unit">
        <Stepper
          label={say('Training days')}
          value={days}
          unit={say('days')}
          min={1}
          max={7}
          onChange={setDays}
        />
        <Stepper label={say('Weight')} value={weight} unit="kg" step={2.5} onChange={setWeight} />
        <Stepper label={say('Repetitions')} value={12} unit="" onChange={() => {}} />
      </Sample>
      <Sample name="SegmentedControl">
        <SegmentedControl options={spans} value={span} onChange={setSpan} />
      </Sample>
      <Sample name="SegmentedControl, one option disabled, then all">
        <SegmentedControl
          options={spans.map((option) => ({ ...option, disabled: option.value === 'month' }))}
          value="day"
          onChange={() => {}}
        />
        <SegmentedControl options={spans} value="week" onChange={() => {}} disabled />
      </Sample>
      <Sample name="SegmentedControl, too narrow for its labels">
        <SegmentedControl
          options={['Breakfast', 'Lunch', 'Afternoon snack', 'Dinner'].map((label) => ({
            value: label,
            label: say(label),
          }))}
          value="Afternoon snack"
          onChange={() => {}}
        />
      </Sample>
    </>
  );
}
