import type { Program, ProgramScheduleDay } from '../src/api/programs';
import { PROGRAMS, programById } from './content/programCatalogue';
import type { CatalogueProgram } from './content/programs/program';
import { area } from './frame/area';
import { notFound } from './frame/failures';
import { memberTraining } from './training/memberTraining';
import { plannedWeek } from './training/planWeek';

export const programs = area('/programs', (tools) => {
  const { get, notBuilt, settings } = tools;

  const toProgram = (program: CatalogueProgram, { workout }: ReturnType<typeof memberTraining>): Program => {
    const { id, name, type, level, durationWeeks, description, days, workouts } = program;
    return {
      id,
      name,
      type,
      level,
      imageUrl: `${settings.publicUrl}/pictures/programs/${id}.webp`,
      durationWeeks,
      description,
      schedule: plannedWeek(program, null, 1)?.map(
        ({ workoutId, ...day }): ProgramScheduleDay => ({
          ...day,
          workoutOrder: workoutId ? workouts.findIndex((each) => each.id === workoutId) : null,
        }),
      ),
      workouts: workouts.map((each, index) => {
        const day = days?.[index];
        return {
          id: each.id,
          name: each.name,
          durationMinutes: workout(each.id)!.durationMinutes,
          intensity: each.intensity,
          order: index + 1,
          weekday: typeof day === 'string' ? day : null,
          changedByCoach: false,
        };
      }),
    };
  };

  get('/', () => {
    const training = memberTraining(tools);
    return { items: PROGRAMS.map((program) => toProgram(program, training)) };
  });

  notBuilt('GET', '/mine');

  get('/:programId', ({ params }) => {
    const program = programById.get(params.programId);
    if (!program) throw notFound("We couldn't find that programme.");
    return toProgram(program, memberTraining(tools));
  });

  notBuilt('GET', '/:programId/progress');
  notBuilt('POST', '/:programId/stop');
});
