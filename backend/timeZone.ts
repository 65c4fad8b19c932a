// The malls are in Hong Kong, so "today" and all times have to be those of Hong Kong, wherever the stand-in
// runs. This must be set before anything reads the time.
process.env.TZ = 'Asia/Hong_Kong'
