/** The agency's day is that of China, wherever this machine stands. */
process.env.TZ = 'Asia/Shanghai'
