-- What coaches have said about workouts and meals ended with nothing: the next one seemed to say it.
DELETE FROM coach_changes WHERE member_id NOT IN (SELECT member_id FROM plan_coaches);
UPDATE meal_plan_items SET set_by_coach = 0, note = NULL
WHERE set_by_coach AND member_id NOT IN (SELECT member_id FROM meal_coaches);
