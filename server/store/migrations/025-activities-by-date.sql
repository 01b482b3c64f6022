-- For the weeks of a summary, which needn't read all that a member ever ran.
CREATE INDEX activities_by_date ON activities (member_id, kind, started_on);
