SELECT 'only coins have changed', group_concat(amount) = '10080,365,90' FROM (SELECT amount FROM resources WHERE resid < 4 ORDER BY resid);
SELECT 'the dragons are where they were', replace(group_concat(my_productid), ',0', '') = '1,3' FROM my_products_land;
