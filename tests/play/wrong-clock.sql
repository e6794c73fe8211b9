SELECT 'no setting lies a month ahead', total(value BETWEEN 1807300000 AND 1900000000) = 0 FROM settings;
SELECT 'no record lies a month ahead', count(*) = 0 FROM settings WHERE value GLOB '*[-_]18[3-9]???????*' OR value GLOB '18[3-9]???????_*';
SELECT 'no egg lies ahead', count(*) = 0 FROM my_product WHERE time_stamp > 1807300000;
SELECT 'no habitat lies ahead', count(*) = 0 FROM my_products_land WHERE last_time_coin_collection > 1807300000;
SELECT 'no day of tasks lies ahead', count(*) = 0 FROM active_daily WHERE time_stamp > 1807300000;
