-- What the member wanted when the plan began.
ALTER TABLE plans ADD COLUMN goals JSON;
UPDATE plans SET goals = (SELECT goals FROM assessments WHERE assessments.member_id = plans.member_id);

-- Why the app has chosen a programme is worked out when it is read; only the words of who else has chosen it are kept.
UPDATE plans SET rationale = NULL
WHERE rationale NOT LIKE 'You chose this program yourself.%' AND rationale NOT LIKE '% chose this program for you.%';
