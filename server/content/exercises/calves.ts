import { defineExercises } from './exercise';

export const calves = defineExercises('Calves', {
  'barbell-calf-raise': {
    name: 'Barbell Calf Raise',
    equipment: 'Barbell',
    difficulty: 'intermediate',
    movement: 'calf raise',
    needsGym: true,
    strains: ['Ankles', 'Shoulders', 'Wrists', 'Core/Back', 'Head', 'Heart'],
    instructions: [
      'Stand in the rack with the bar on your upper back. Rise onto the balls of your feet as high as you can.',
      'Hold for a moment. Lower your heels slowly to the floor.',
      'Do not lock your knees.',
    ],
  },
  'dumbbell-calf-raise': {
    name: 'Dumbbell Calf Raise',
    equipment: 'Dumbbell',
    difficulty: 'beginner',
    movement: 'calf raise',
    strains: ['Ankles', 'Wrists'],
    instructions: [
      'Stand tall with a dumbbell in each hand at your sides. Your feet are hip-width apart.',
      'Rise onto the balls of your feet. Press evenly through your big and your small toes.',
      'Hold for a moment and lower your heels slowly.',
    ],
  },
  'calf-raise-machine': {
    name: 'Seated Calf Raise',
    equipment: 'Machine',
    difficulty: 'beginner',
    movement: 'calf raise',
    strains: ['Ankles'],
    instructions: [
      'Put the balls of your feet on the step. Set the pad snug on your thighs and release the catch.',
      'Let your heels sink until you feel a stretch. Then push up as high as you can.',
      'Hold for a moment at the top. Put the catch back before you get up.',
    ],
  },
  'cable-calf-raise': {
    name: 'Cable Calf Raise',
    equipment: 'Cable',
    difficulty: 'beginner',
    movement: 'calf raise',
    strains: ['Ankles', 'Wrists'],
    instructions: [
      'Set the pulley to the lowest position. Stand close, the bar in front of your thighs.',
      'Rise onto the balls of your feet against the pull. Stand tall.',
      'Lower your heels slowly. Your arms stay long.',
    ],
  },
  'band-calf-press': {
    name: 'Band Calf Press',
    equipment: 'Band',
    difficulty: 'beginner',
    movement: 'calf raise',
    isPerSide: true,
    strains: ['Ankles'],
    instructions: [
      'Sit on the floor with one leg straight. Hold the band around the ball of that foot.',
      'Press your toes away from you against the band. Hold for a moment.',
      'Let your foot come back slowly. Finish one side, then change over.',
    ],
  },
  'calf-raise': {
    name: 'Standing Calf Raise',
    equipment: 'Bodyweight',
    difficulty: 'beginner',
    movement: 'calf raise',
    strains: ['Ankles'],
    instructions: [
      'Stand tall behind a chair and rest your fingertips on it. Your feet are hip-width apart.',
      'Rise onto the balls of your feet as high as you can. Hold for a moment.',
      'Lower your heels slowly. Use one leg at a time when it gets easy.',
    ],
  },
});
