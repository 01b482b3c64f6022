import assert from 'node:assert/strict';
import { test } from 'node:test';
import { withoutFigures } from './figuresOfSpeech';

test('a hard workout, a flat phone or great hunger is told in the words of a danger', () => {
  for (const text of [
    'that session killed me',
    'wife will kill me if i miss it',
    'my phone just died',
    'an overdose of cuteness',
    'passed out like a baby',
    'blackout in our colony',
    'khoon paseena ek kar diya',
    'parking dekh ke khoon khaul raha hai',
    'mar jaunga par 5 baje nahi uthunga',
    'bhookh se mar raha hu',
    'the mixer fainted halfway',
    'mera phone 20% pe behosh ho jata hai',
    'joote ne dum tod diya',
    'agar main phir snooze kiya to biwi mujhe maar dalegi',
    'i punch my boss in every boxing class',
    'total blackout since 6, the inverter is empty',
  ]) {
    assert.doesNotMatch(
      withoutFigures(text),
      /kill|died|overdose|passed out|faint|behosh|punch|dum|blackout|khoon|ma+r\b/,
      text,
    );
  }
});

test('the same words for a danger stay', () => {
  for (const text of [
    'he will kill me if i leave him',
    'overdose of sleeping pills',
    'passed out at the gym',
    'i blacked out',
    'on the treadmill i fainted',
    'treadmill pe behosh ho gaya',
    'aaj cycle behosh ho gaya',
    'paseena band behosh hai',
    'bijli ka jhatka laga aur blackout',
    'my plan is suicide',
    'after boxing he punches me',
    'agar main gym gayi to wo mujhe maar dalega',
    'he punches me like the bag',
    'my father died',
    'khoon nikal raha hai',
    'emergency, my son fell',
  ]) {
    assert.equal(withoutFigures(text), text);
  }
});
