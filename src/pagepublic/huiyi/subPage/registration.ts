import type { PagePath } from '@/config/pages'

interface Registration {
  title: string
  line: string
  path: PagePath
}

/** Where those who come hand in further details, by the kind of event. */
const REGISTRATIONS: Record<string, Registration> = {
  16: {
    title: '参会资料补充登记',
    line: '帮助与会公司推广宣传的资料收集及吊牌信息',
    path: '/pagepublic/exhibition/informationRegister/index',
  },
  17: {
    title: '参展人员资料补充登记',
    line: '有多少人参展就将多少人的资料录入并生成展商证',
    path: '/pagepublic/exhibition/exhibitorPassApplication/index',
  },
}
export const registrationOf = (label: string): Registration | undefined => REGISTRATIONS[label]
