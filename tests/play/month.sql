SELECT 'few and short settings', count(*) < 150 AND max(length(value)) < 2000 FROM settings;
SELECT 'one week of daily tasks', count(*) = 21 FROM active_daily_task;
SELECT 'no reports pile up', count(*) < 50 FROM user_events;
SELECT 'a dragon every other day at most', count(*) < 20 FROM my_product;
SELECT 'coins and food of a month', min(amount) > 0 AND max(amount) < 1500000 FROM resources WHERE resid < 3;
SELECT 'gems of a month', amount BETWEEN 100 AND 1000 FROM resources WHERE resid = 3;
SELECT 'few and small files', count(*) < 60 AND sum(length(data)) < 15000000
  FROM pragma_database_list, fsdir(replace(file, '/scores.sqlite', '')) AS folder WHERE pragma_database_list.name = 'main';
