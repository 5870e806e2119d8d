/** The agency's day is that of China, wherever this machine stands. With another TZ, phones elsewhere can be tried. */
process.env.TZ ||= 'Asia/Shanghai'
