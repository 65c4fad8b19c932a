// The malls are in Hong Kong, wherever the stand-in runs: "today" and the times at which cars came in are
// those of the shoppers' phones. It has to be known before anything asks for the time.
process.env.TZ = 'Asia/Hong_Kong'
